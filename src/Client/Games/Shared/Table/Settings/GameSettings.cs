/*
 * Lets a player adjust volumes, card style and, where the table permits it, the password, minimum
 * level and turn time. WhenStarted copies the table's present values into fields, the rows change
 * those fields, and Store compares them with the store again to decide whether anything must be
 * sent. With a save button the choices wait for Apply; without one RenderSaveButton stores each
 * choice at once. Volumes go their own way: the game volume is applied while its slider moves, and
 * levels are stored when the component is disabled.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What a player may set for himself at the table, and its creator for all.</summary>
sealed partial class GameSettings : Component
{
    /// <summary>
    /// Private and UsualSpeed are positions, not amounts: Private is the second segment, and
    /// UsualSpeed picks speed[1], which is 20 seconds.
    /// </summary>
    const int Private = 1,
        PasswordLength = 4,
        UsualSpeed = 1;

    /// <summary>The seconds of a turn that are offered.</summary>
    static readonly int[] speed = [45, 20, 8];

    /// <summary>
    /// Names the table lets players change; they decide both which rows appear and which values
    /// Changes puts into the message.
    /// </summary>
    string[] changeableParams = [];
    /// <summary>
    /// Read once in WhenStarted, so a right gained or lost while this is open is not noticed here.
    /// </summary>
    bool iAmCreator,
        iAmZorva,
        maySend;

    // What the table has now, until something else is chosen.
    string password = "";
    /// <summary>
    /// speedValue holds seconds, not a position in speed, and may be a value that is not offered,
    /// such as 0 when the store names no timeout.
    /// </summary>
    int minLevelValue,
        speedValue;

    /// <summary>
    /// This and the next two read the store at every call, so Store compares with the table's
    /// present values rather than those at opening.
    /// </summary>
    static string Password => GameStore.Read("password").ToText();

    static int Level => (int)GameStore.Read("by_level", 1);

    static int Speed => (int)GameStore.Read("game_options.play_timeout", 0);

    /// <summary>
    /// Anything but Classic counts as Default, so Store compares only these two styles.
    /// </summary>
    static LocalConsts.CardStyle StoredStyle =>
        UniduxWrapper.State.GetState<SettingsState>().cardStyle == LocalConsts.CardStyle.Classic
            ? LocalConsts.CardStyle.Classic
            : LocalConsts.CardStyle.Default;

    /// <summary>Sends and stores what is another now.</summary>
    public void Apply()
    {
        Store();
        ToastMessage.ToastAMessage(I18n.T("ingame.settings.changes_applied"));
        PopupsScheduler.DismissAll();
    }

    void Store()
    {
        // Table values go out only from someone playing a normal game, and only if one of the
        // three differs; the card style below is the player's own and needs no such right.
        if (maySend && (Password != password || Level != minLevelValue || Speed != speedValue))
            GameStore.UpdateGameState(Changes());
        if (CardStyle.Chosen != StoredStyle)
        {
            // Stored before the events are raised, so that listeners which read the state find the
            // new style.
            CardStyleChoice.Store(CardStyle.Chosen);
            GameEventManager.TriggerEvent("change:gs:hs:stacks");
            GameEventManager.TriggerEvent("change:gs:table");
        }
    }

    protected override void WhenStarted()
    {
        TablePopup.FitToTable(Transform);
        // The rights and the copied values must be in place before the Render methods below, which
        // read them to show or hide rows and set their controls.
        changeableParams = [.. GameStore.ChangeableParams().Select(name => name.ToText())];
        (iAmCreator, iAmZorva) = (GameStore.IAmCreator(), UserHelper.IAmZorva());
        maySend = GameStore.IsNormalGame() && GameStore.IAmPlaying();
        (password, minLevelValue, speedValue) = (Password, Level, Speed);

        gameAudioSlider.Max = VoiceChatHelper.PlayingInVoiceChatGame() ? LoudestBesideVoices : 1;
        gameAudioSlider.Value = SoundManager.GetVolume();
        // Added after the opening value is set, so that setting it cannot run this listener.
        gameAudioSlider.ValueChanged.AddListener(volume =>
        {
            RenderSaveButton();
            SoundManager.AdjustGameVolume(volume);
        });
        ShowPlayerSliders();
        Listen(VoiceChat.OnParticipantsInChannelUpdated, ShowPlayerSliders);
        GameEventManager.On(this, ["change:gs", "change:gs:players_info"], ShowPlayerSliders);
        cardsStyleOption.SetActive(GamesHelper.IsNewGameSystem() && GameStore.gameModule?.HasCardStyle() == true);
        // Chosen before Changed is assigned, so the opening style does not count as a change.
        CardStyle.Choose(StoredStyle);
        CardStyle.Changed = RenderSaveButton;
        RenderPrivateGame();
        RenderGameSpeed();
        RenderLevel();
        saveButton?.Component.OnClick(Apply);
        // Comes last, so the button starts disabled whatever ran before; RenderSaveButton enables
        // it at the first change.
        saveButton?.Interactable = false;
    }

    protected override void WhenDisabled()
    {
        // Runs whether or not Apply was pressed, so volumes are kept even when the other choices
        // are not.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateVoiceChatPlayersVolumes(playersVolumes));
        SoundManager.StoreSoundLevels();
    }

    bool IsOffered(string name) => maySend && changeableParams.Contains(name);

    void RenderPrivateGame()
    {
        var row = privateSegmentedButton.Object.Parent!;
        row.SetActive(IsOffered("password") && !GameStore.IsVoiceGame());
        if (!row.ActiveSelf)
            return;
        privateSegmentedButton.currentIndex = password == "" ? 0 : Private;
        ShowPassword();
        privateSegmentedButton.OnValueChange(
            choice =>
            {
                // A player who is not the creator is only told so; password stays as it was, and
                // nothing is left to save.
                if (!iAmCreator)
                {
                    TellNotCreator();
                    return;
                }
                // Each switch to private draws a new number, even if the table already had a
                // password; an empty one stands for an open table.
                password = choice == Private ? StringHelpers.RandomNumber(PasswordLength) : "";
                ShowPassword();
                RenderSaveButton();
            },
            shouldToggle: iAmCreator
        );
    }

    void ShowPassword()
    {
        passwordField.Text = password;
        passwordField.Object.SetActive(password != "");
    }

    void RenderGameSpeed()
    {
        var row = gameSpeed.Object.Parent!;
        row.SetActive(IsOffered("play_timeout") && GameStore.gameModule?.HasSpeedOption() == true);
        if (!row.ActiveSelf)
            return;
        // A value that is not offered gives -1 and shows the usual position. With 0 seconds the
        // control stands at 20, but speedValue stays 0, so opening the settings alone changes
        // nothing.
        var chosen = Array.IndexOf(speed, speedValue);
        gameSpeed.currentIndex = chosen < 0 ? UsualSpeed : chosen;
        gameSpeed.OnValueChange(
            choice =>
            {
                if (!ShouldBeZorvaOrCreator())
                    return;
                speedValue = speed[choice];
                RenderSaveButton();
            },
            shouldToggle: iAmZorva && iAmCreator
        );
    }

    void RenderLevel()
    {
        // Nobody can ask for more than his own level, so at level 1, or with no user known, there
        // is nothing to choose and the row is hidden.
        var mine = SignedIn.User?.level ?? 1;
        minLevel.SetActive(IsOffered("min_level") && mine > 1);
        if (!minLevel.ActiveSelf)
            return;
        levelSlider.Max = mine;
        levelSlider.SetSilently(minLevelValue);
        sliderValue.Text = minLevelValue.ToString(CultureInfo.InvariantCulture);
        levelSlider.ValueChanged.AddListener(level =>
        {
            if (!ShouldBeZorvaOrCreator())
            {
                // Puts the slider back to the table's level; doing so silently keeps this listener
                // from running again and repeating the message.
                levelSlider.SetSilently(Level);
                return;
            }
            minLevelValue = (int)level;
            sliderValue.Text = minLevelValue.ToString(CultureInfo.InvariantCulture);
            RenderSaveButton();
        });
    }

    /// <summary>Whoever may not do it is told why.</summary>
    bool ShouldBeZorvaOrCreator()
    {
        // Zorva is checked first, so someone who lacks both conditions gets only the popup about
        // it.
        if (!iAmZorva)
            CommonPopupsHelper.ShowJoinQuorzelZorvaPopup();
        else if (!iAmCreator)
            TellNotCreator();
        return iAmZorva && iAmCreator;
    }

    static void TellNotCreator() => ToastMessage.ToastAMessage(I18n.T("in_game.popups.game_settings.not_creator"));

    void RenderSaveButton()
    {
        if (saveButton is null)
            Store();
        else
            saveButton.Interactable = true;
    }

    /// <summary>
    /// Carries each permitted value, not only those that differ. Without Zorva only the password
    /// can be included, so a creator who changes it sends no level or timeout.
    /// </summary>
    JObject Changes()
    {
        var changes = new JObject { ["action"] = "change_params", ["name"] = GameStore.GetGameModuleName() };
        if (changeableParams.Contains("password"))
            changes["password"] = password;
        if (iAmZorva && changeableParams.Contains("min_level"))
            changes["min_level"] = minLevelValue;
        if (iAmZorva && changeableParams.Contains("play_timeout"))
            changes["play_timeout"] = speedValue;
        return changes;
    }
}
