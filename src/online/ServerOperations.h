#pragma once

#include "actions/Refusal.h"

#include <array>
#include <string_view>

/// What goes around an operation's own fields.
enum class Envelope {
    Full,   ///< device id and proof before them, the external account after them
    Short,  ///< only what goes before them
    None,   ///< a page is fetched and no form sent
};

struct ServerOperation {
    std::string_view name;    ///< the path is "/corvanth/android_<name>.php"
    std::string_view fields;  ///< in their order, with blanks between; one that ends in # stands for one of each seat
    Envelope envelope = Envelope::Full;
    int firstSuccess = 1, lastSuccess = 1;  ///< the statuses that mean yes
    int firstRefusal = 2;
    std::array<ErrorMessageCode, 7> refusals{};  ///< what that status and the next ones tell the player
};

/// All that the game can ask of its server.
namespace ServerOperations {

using enum ErrorMessageCode;

// clang-format off
inline constexpr ServerOperation
    kConnectAccount{"account_connect_velmo", "email password"},
    kLoadAccount{"account_load_velmo", "email password"},
    kForgotPassword{"account_forgot_one_velmo", "email", Envelope::Short},
    kConfirmCode{"account_forgot_two_velmo", "email generatedCode", Envelope::Short},
    kVersion{"multiplayer_version_check", "", Envelope::None},
    kSignIn{.name = "multiplayer_connect",
            .fields = "langID gameVersionNum screenHeight screenWidth screenSize deviceOperatingSystem deviceType "
                      "nickname",
            .lastSuccess = 3},
    kNickname{"multiplayer_edit_nickname", "nickname"},
    kContactAddress{"multiplayer_notifications_contact_allow1", "contactOption"},
    kContactAllow{"multiplayer_notifications_contact_allow2", "contactAllow"},

    kCreateWorld{.name = "multiplayer_world_create",
                 .fields = "humanPlayers AIPlayers AIAggressiveness turnTime scenario winConditions removeWMD "
                           "removeUnitedNations worldPassword",
                 .firstRefusal = 8,
                 .refusals = {TooManyWorlds, NotRecognised, ServerProblem, NoNewWorldYet, ReputationTooLow}},
    kJoinWorld{.name = "multiplayer_world_join", .fields = "worldID worldPassword",
               .refusals = {AlreadyInWorld, WrongPassword, WorldIsFull, WorldHasStarted, WorldIsGone, NotRecognised}},
    kReloadWorld{.name = "multiplayer_world_reload", .fields = "worldID", .refusals = {WorldNotFound}},
    kSelectCountry{"multiplayer_world_select_country", "worldID selectedCountry"},
    kRepairDuplicates{"multiplayer_world_repair_duplicate", "worldID countrySelect#"},
    kLeaveWorld{.name = "multiplayer_world_leave", .fields = "worldID", .refusals = {CannotLeaveWorld, NotRecognised}},
    kKick{"multiplayer_world_kick", "worldID playerIDKick"},
    kDeleteWorld{.name = "multiplayer_world_delete", .fields = "worldID",
                 .refusals = {WorldNotFound, NotTheCreator, NotRecognised}},
    kSearchWorlds{"multiplayer_worlds_search",
                  "searchOption searchWorldID searchPlayerID searchNumPlayers searchScenario searchTurnTime "
                  "searchWinCondition"},
    kOwnWorlds{"multiplayer_worlds_continue_play", ""},
    kHistory{"multiplayer_game_load_history", "cPage"},

    kCheckGame{.name = "multiplayer_game_check", .fields = "worldID", .firstSuccess = 2, .lastSuccess = 2,
               .firstRefusal = 1, .refusals = {WorldHasStarted}},
    kCreateGame{"multiplayer_game_create", "worldID gameData"},
    kGetGame{"multiplayer_game_get_data", "worldID"},
    kUpdateGame{"multiplayer_game_update_data", "worldID playerTurn gameTurnNumber playerStatus# gameData"},
    kPlayerStatus{"multiplayer_game_update_player_status", "worldID playerID playerStatus conquestCountry"},

    kInviteFriend{"multiplayer_friend_send_invite", "invitePlayerID"},
    kApproveFriend{"multiplayer_friend_approved", "approvedPlayerID"},
    kRemoveFriend{"multiplayer_friend_remove", "removePlayerID"},
    kFriends{"multiplayer_friend_list_get", "filterOption cPage"},
    kPlayers{"multiplayer_players_list_get", "filterOption cPage"},
    kMessages{"multiplayer_messages_get", "worldID filterOption cPage"},
    kSendMessage{.name = "multiplayer_message_sent", .fields = "worldID mSenderID mReceiverID mMessage mCountry",
                 .refusals = {MessageNotDelivered, WorldNotFound}};
// clang-format on

}  // namespace ServerOperations
