#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"

namespace {

std::string needed(int amount, Node units) { return words({Node::GAMEDETX295, "\n", amount, units}); }

std::string protectedBy(Node technology) { return words({Node::GAMEUPDATE1157, technology, Node::GAMEUPDATE1156}); }

std::string notSoMany(Node units) { return words({Node::GAMEUPDATE1266, "\n", Node::GAMEUPDATE1267, units}); }

const std::string& target() { return text(Family::COUNTYID, CV_Handler::Instance->defenderID); }

std::string joined(int code)
{
    switch (code) {
    case 1: return text(Node::GAMEDETX81);
    case 2: return text(Node::GAMEDETX539);
    case 3: return text(Node::GAMEDETX533);
    case 4: return text(Node::GAMEDETX906);
    case 5: return text(Node::GAMEDETX751);
    case 6: return text(Node::GAMEDETX82);
    case 7: return words({Node::spywindow7, "\n", Node::war_error2});
    case 8: return words({Node::select, Node::send_attack});
    case 9:
        return words({Node::spywindow7, "\n", Node::united_nations_73, Node::relations, "&", Node::borders, "\n\n",
                      Node::war_error133});
    case 10: return text(Node::war_error6);
    case 11: return text(Node::license3);
    case 12: return text(Node::error2);
    case 13: return text(Node::CHOOSECOUNTY1);
    case 14: return text(Node::sandbox_16);
    case 15:
        return words({Node::GAMEDETX82, "\n", Node::GAMEDETX119,
                      Functions::getFormatedAmount(CV_Handler::Instance->unitsMaxCanBuy), Node::units});
    case 16: return text(Node::spywindow3);
    case 17: return text(Node::spywindow4);
    case 18: return text(Node::GAMEDETX232);
    case 19: return text(Node::MULTIPL38);
    case 20: return text(Node::MULTIPL144);
    case 21: return text(Node::MULTIPL139);
    case 22: return text(Node::MULTIPL142);
    case 23: return text(Node::war_error5);
    case 24:
    case 34: return needed(20000, Node::GAMEDETX54);
    case 25: return needed(75, Node::GAMEDETX58);
    case 26:
    case 33: return needed(50, Node::GAMEDETX58);
    case 27: return needed(25, Node::GAMEDETX58);
    case 28: return needed(100, Node::GAMEDETX58);
    case 29: return needed(24, Node::GAMEDETX57);
    case 30: return needed(12, Node::GAMEDETX59);
    case 31: return words({Node::GAMEDETX295, "\n", labelled(Node::GAMEDETX60, 1)});
    case 32:
    case 38: return needed(50, Node::GAMEDETX54);
    case 35: return words({Node::pass_turn13, "-> 0", Node::GAMEDETX3});
    case 36: return needed(3, Node::GAMEDETX61);
    case 37: return words({Node::GAMEDETX295, "\n", 5, Node::GAMEDETX60, "\n", 5, Node::GAMEDETX61});
    case 39: return text(Node::war_error8);
    case 40: return text(Node::war_error7);
    case 41: return text(Node::war_error11);
    case 42: return text(Node::war_error12);
    case 43: return text(Node::war_error9);
    case 44: return words({Node::level, 1, Node::GAMEDETX574});
    case 45: return words({Node::GAMEDETX295, "\n", Node::level, 3, Node::GAMEDETX568});
    case 46: return words({Node::pass_turn12, "\n", Node::pass_turn13});
    case 47: return text(Node::GAMEDETX294);
    case 48: return text(Node::GAMEDETX713);
    case 49: return text(Node::GAMEDETX714);
    case 50: return text(Node::GAMEDETX715);
    case 51: return text(Node::GAMEDETX918);
    case 52: return text(Node::GAMEDETX293);
    case 53: return text(Node::GAMEDETX696);
    case 54: return text(Node::GAMEDETX300);
    case 55: return words({Node::GAMEDETX418, target()});
    case 56: return words({Node::GAMEDETX724, target()});
    case 57: return text(Node::bring_forces1);
    case 58: return words({Node::GAMEDETX417, target()});
    case 59: return text(Node::GAMEDETX716);
    case 60: return text(Node::united_nations_37);
    case 61: return text(Node::united_nations_38);
    case 62: return text(Node::united_nations_39);
    case 63: return text(Node::united_nations_40);
    case 64: return text(Node::united_nations_46);
    case 65: return words({Node::pass_turn12, Node::united_nations_1, Node::united_nations_52});
    case 66: return words({Node::gamehelper_sign_in_failed, "- A"});
    case 67: return words({Node::gamehelper_sign_in_failed, "- B"});
    case 68: return text(Node::game_news4);
    case 74: return protectedBy(Node::GAMEUPDATE1012);
    case 75: return protectedBy(Node::GAMEUPDATE1014);
    case 76: return protectedBy(Node::GAMEUPDATE1019);
    case 77: return protectedBy(Node::GAMEUPDATE1021);
    case 78: return protectedBy(Node::GAMEUPDATE1023);
    case 79: return needed(12, Node::GAMEDETX580);
    case 80: return notSoMany(Node::GAMEDETX576);
    case 81: return notSoMany(Node::GAMEDETX659);
    case 82: return notSoMany(Node::GAMEDETX57);
    case 83: return notSoMany(Node::GAMEDETX56);
    case 84: return notSoMany(Node::GAMEDETX59);
    case 85: return notSoMany(Node::GAMEDETX58);
    case 86: return notSoMany(Node::GAMEDETX60);
    case 87: return notSoMany(Node::GAMEDETX61);
    case 89: return words({Node::select, Node::sandbox_7});
    case 90: return text(Node::MULTIPL40);
    case 91: return text(Node::GAMEUPDATE1305);
    case 92: return words({Node::united_nations_73, Node::GAMEUPDATE1212});
    case 93: return words({Node::united_nations_73, Node::united_nations_1});
    case 94: return words({Node::GAMEUPDATE1306, "3", Node::GAMEUPDATE1308});
    case 95: return text(Node::GAMEUPDATE1310);
    case 96: return text(Node::MULTIPL99);
    case 97: return text(Node::GAMEUPDATE1313);
    case 98: return text(Node::GAMEUPDATE1281);
    case 99: return text(Node::MULTIPL100);
    case 100: return text(Node::GAMEUPDATE1328);
    case 101: return text(Node::MULTIPL23);
    case 102: return text(Node::MULTIPL24);
    case 103: return text(Node::MULTIPL88);
    case 104: return text(Node::MULTIPL172);
    case 105: return text(Node::GAMEUPDATE1329);
    case 106: return text(Node::GAMEUPDATE1382);
    case 107: return words({Node::GAMEUPDATE1380, "\n *", Node::accountdata25, "\n *", Node::GAMEUPDATE1381});
    case 108: return text(Node::MULTIPL147);
    case 109: return text(Node::GAMEUPDATE1402);
    case 110: return text(Node::GAMEUPDATE1449);
    case 111: return text(Node::GAMEUPDATE1450);
    case 112: return text(Node::GAMEDETX295);
    default: return {};
    }
}

}  // namespace

std::string errorMessage(int errorMessageCode)
{
    if (errorMessageCode == 88) {
        return "Failed to load WebView provider: No WebView installed. Please install/update Chrome to make sure you "
               "can "
               "see all game options.";
    }
    const std::string message = joined(errorMessageCode);
    return message.empty() ? message : shown(message);
}
