#pragma once

#include "localisation/LanguageData.h"
#include "localisation/LanguageTraits.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// A screen that fills its texts anew when the language service asks for it. It appends itself to
/// `Language::languageChangeBases` once, when it is created.
class ILanguageChangeBase {
public:
    ILanguageChangeBase() = default;
    ILanguageChangeBase(const ILanguageChangeBase&) = delete;
    ILanguageChangeBase& operator=(const ILanguageChangeBase&) = delete;
    virtual ~ILanguageChangeBase();

    virtual void ChangeLanguage(const LanguageData& languageData) = 0;
};

/// Holds the texts of all languages, knows the current one and has the screens follow it.
class Language {
public:
    /// Reads a file under the assets folder.
    using Read = std::function<std::string(const std::string& path)>;

    explicit Language(Read read);

    /// The one that the game uses.
    static Language& Instance();

    /// The number of the current language. Screens set it from the player's settings before they fill their texts.
    inline static int GlobalLanguageVariable = 0;

    /// Every screen, in the order of their creation. One that is gone leaves a null.
    std::vector<ILanguageChangeBase*> languageChangeBases;

    /// Called with the new number after each switch and once before the first frame: time to change font and direction.
    std::vector<std::function<void(int langID)>> onLanguageChanged;

    /// Makes the start screen the one that is shown.
    std::function<void()> showGameStartScreen;

    /// Before the first frame: the language that the player chose last.
    void applySavedLanguage();

    /// The player chooses a language.
    void SetLangugae(int langID);

    /// Has every screen fill its texts anew, also those that are created on the way.
    void updateScreenLanguage();

    /// The texts of the current language.
    const LanguageData& getLanguageText() { return languageData(GlobalLanguageVariable); }

    /// The texts of any language. English takes the place of a language whose file is damaged, and of one that no
    /// player can choose.
    const LanguageData& languageData(int langID);

    /// The name of a language in the current one.
    static const std::string& getLanguageText(int langID);

    /// Finishes a text on its way to the screen; see Text.h for the short form.
    ///
    /// A written \n breaks the line and other backslashes vanish. Each line has one blank between words and none where
    /// signs stand, begins with a capital, and has the signs that its language uses. Names that people typed stay as
    /// they are when they went through `typed`. In a language that reads from the right, each line says so.
    static std::string checkLanguageDirection(std::string_view text);

private:
    void UpdateUI(int langID);
    void tellFollowers(int langID) const;

    Read read_;
    std::vector<std::optional<LanguageData>> language_;  // by number; a language is read when it is first needed
};
