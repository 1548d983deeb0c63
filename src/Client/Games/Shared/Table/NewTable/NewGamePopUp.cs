/*
 * Runs the dialog for a new table: every choice goes at once into one JSON object, which Create
 * hands on together with the game's name. WhenStarted hides what doesn't apply, connects the
 * controls and ends in SetGame, which replaces that object with the game's defaults and then
 * brings the controls in line with it. Moving a switch from code raises no event, so
 * ChangePasswordDemand writes the switches' values into the object itself. In a club the player
 * picks the game from a list; elsewhere it comes from the stored state of the game list.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Sets up a table of one's own. What is chosen is written into its properties at once, and sent when the table is created.</summary>
public sealed partial class NewGamePopUp : GenericPopupRenderer
{
    const int Public = 0,
        Private = 1,
        PasswordLength = 4;

    /// <summary>The properties of the table.</summary>
    JObject state = [];
    string gameName = "";
    /// <summary>
    /// Set once in WhenStarted, before SetGame and ChangePasswordDemand, which both depend on it.
    /// </summary>
    bool clubGame;

    /// <summary>The table is for talking: private, or in a club.</summary>
    public bool voiceGame { get; set; }

    bool IsPrivate => gameType.currentIndex == Private;

    /// <summary>
    /// False without a signed-in user as well as for null and 0.
    /// </summary>
    static bool IsPremium => SignedIn.User?.zorva_left is not (null or 0);

    public void ShowPrivateType(bool show) => typeSection.SetActive(show);

    public void ChangePassword() => state["password"] = passwordField.Text;

    /// <summary>
    /// Without the premium state the level is not written; ShowMinLevel then moves the slider back
    /// to the stored value, so the attempt leaves no trace.
    /// </summary>
    public void ChangeMinLevel()
    {
        if (IsPremium)
            state["by_level"] = (int)levelSlider.Value;
        else
            CommonPopupsHelper.ShowJoinQuorzelZorvaPopup();
        ShowMinLevel();
    }

    /// <summary>
    /// The list is filled from localGames in the same order, so its index can be used here
    /// directly.
    /// </summary>
    public void ChangeGame(int index) => SetGame(LocalConsts.localGames[index]);

    public void Dismiss() => PopupsScheduler.Dismiss();

    protected override void WhenStarted()
    {
        clubGame = OurSceneManager.IsActive("InClub");
        // The parent of a control is its row, as OptionRow puts the control directly into it;
        // hiding only the switch would leave its name behind.
        shareToChatToggle.Object.Parent!.SetActive(clubGame);
        gameOption.SetActive(clubGame);
        voiceChatToggle.Object.Parent!.SetActive(VoiceChatHelper.IsOffered);
        shareToChatToggle.isOn = freeChatToggle.isOn = clubGame;

        allowKickToggle.AddListener(AllowKick);
        noLeavingToggle.AddListener(ForbidLeaving);
        // The listeners look up the field when they are called, so they still write to the right
        // object after SetGame has replaced it.
        voiceChatToggle.AddListener(on => state["voice_chat"] = on);
        freeChatToggle.AddListener(on => state["free_chat"] = on);
        shareToChatToggle.AddListener(on => state["send_to_chat"] = on);
        passwordField.ValueChanged.AddListener(_ => ChangePassword());

        var level = SignedIn.User?.level ?? 1;
        minLevel.SetActive(level > 1);
        // Keeps the upper end above the lower end of 1. At level 7 the slider runs from 1 to 7; at
        // level 1 it would run to 2, but its row is hidden.
        levelSlider.Max = Math.Max(level, 2);
        levelSlider.ValueChanged.AddListener(_ => ChangeMinLevel());

        gameType.currentIndex = clubGame ? Public : Private;
        gameType.OnValueChange(_ => ChangePasswordDemand());
        createGameButton.OnClick(Create);

        if (clubGame)
        {
            allGames.Options = [.. LocalConsts.localGames.Select(game => I18n.T("games." + game))];
            allGames.ValueChanged.AddListener(ChangeGame);
        }
        SetGame(clubGame ? LocalConsts.localGames[0] : UniduxWrapper.State.GetState<GameListState>().gameName ?? "");
    }

    /// <summary>Begins anew with what is usual for the game.</summary>
    void SetGame(string game)
    {
        gameName = game;
        // Drops all earlier choices. The defaults must contain "by_level", because ShowMinLevel
        // converts it to a number without a check.
        state = RegularGamesActions.DefaultGameOptions(game, clubGame);
        gameTitle.Term = game == "" ? "" : GamesHelper.GetGameName(game, fix: false);
        allowKickToggle.isOn = noLeavingToggle.isOn = false;
        allowKickToggle.interactable = true;
        ShowMinLevel();
        ChangePasswordDemand();
        RenderOptions();
    }

    void ChangePasswordDemand()
    {
        // Each change of type or game draws a new password and overwrites a typed one; a public
        // table gets an empty one.
        var password = IsPrivate ? StringHelpers.RandomNumber(PasswordLength) : "";
        state["password"] = password;
        passwordField.Suggest(password);
        passwordField.Object.Get<FieldLook>()!.ShowError(null);
        passwordField.Object.Parent!.SetActive(IsPrivate);

        shareToChatToggle.isOn = shareToChatToggle.interactable = !IsPrivate;
        // In a club, going back to public leaves free chat as it stands. Elsewhere the switch
        // simply follows the type: on for private, off for public.
        if (IsPrivate || !clubGame)
            freeChatToggle.isOn = IsPrivate;
        if (voiceGame)
            voiceChatToggle.isOn = IsPrivate;
        // Voice can be switched at a private table, or at a public one in a club if the table is
        // for talking. In other cases it is forced off, so that no earlier "on" is sent.
        voiceChatToggle.interactable = IsPrivate || (clubGame && voiceGame);
        if (!voiceChatToggle.interactable)
            voiceChatToggle.isOn = false;
        WriteToggles();
    }

    /// <summary>A switch that code has moved tells nobody.</summary>
    void WriteToggles()
    {
        state["send_to_chat"] = shareToChatToggle.isOn;
        state["free_chat"] = freeChatToggle.isOn;
        state["voice_chat"] = voiceChatToggle.isOn;
    }

    /// <summary>
    /// The property says the opposite of the switch: allowed is stored as false. Without the
    /// premium state the switch goes back to off and the property stays untouched.
    /// </summary>
    void AllowKick(bool allowed)
    {
        if (IsPremium)
        {
            state["no_kick_or_reseat"] = !allowed;
            return;
        }
        allowKickToggle.isOn = false;
        CommonPopupsHelper.ShowJoinQuorzelZorvaPopup();
    }

    /// <summary>
    /// Forbidding to leave also rules out kicking. Lifting the ban only unlocks the switch:
    /// "no_kick_or_reseat" stays true until the player allows kicking himself.
    /// </summary>
    void ForbidLeaving(bool forbidden)
    {
        state["punishable"] = forbidden;
        allowKickToggle.interactable = !forbidden;
        if (!forbidden)
            return;
        state["no_kick_or_reseat"] = true;
        allowKickToggle.isOn = false;
    }

    void ShowMinLevel()
    {
        levelSlider.SetSilently((int)state["by_level"]!);
        sliderValue.Text = state["by_level"].ToText();
    }

    /// <summary>
    /// Only a private table outside a club needs a password; one in a club may be created with the
    /// field empty. On an error the dialog stays open with everything that was chosen.
    /// </summary>
    void Create()
    {
        if (IsPrivate && !clubGame && state["password"].ToText() == "")
        {
            passwordField.Object.Get<FieldLook>()!.ShowError("create_game.password_missing");
            return;
        }
        Dismiss();
        RegularGamesActions.CreateGame(gameName, state);
    }
}
