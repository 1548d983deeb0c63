/*
 * Builds the dialog for setting up a new table wholly in code and holds the references by which
 * the other half of the class drives it. Build makes the controls first, wraps them in rows,
 * gathers the rows in three columns, and puts these into a scrolling part between the title and
 * the create button. It then adds a NewGamePopUp to the panel whose properties point at those same
 * controls and rows. Nothing here asks about the player or the game: the game's title, the highest
 * level, the list of games and the visible rows are filled in once WhenStarted runs.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.NewGamePopUp>("Games/NewGamePopUp")]

namespace Quorzel;

public sealed partial class NewGamePopUp : ITemplate
{
    /// <summary>The star, the titles, the button, and some air.</summary>
    const float BesideChoices = 720;

    /// <summary>
    /// These references are required and can be set only at creation, so a control that Build
    /// forgets to hand over is a compile error and not a null met later. A new control therefore
    /// needs three things: a variable in Build, a row, and a line in the initializer at its end.
    /// </summary>
    public required QuorzelGenericToggle allowKickToggle { get; init; }
    public required QuorzelGenericToggle freeChatToggle { get; init; }
    public required QuorzelGenericToggle noLeavingToggle { get; init; }
    public required QuorzelGenericToggle voiceChatToggle { get; init; }
    public required QuorzelGenericToggle shareToChatToggle { get; init; }
    /// <summary>
    /// The index of the chosen segment is compared with the constants Public and Private, so it
    /// depends on the order of the terms given in Build.
    /// </summary>
    public required QuorzelGenericSegmentedButton gameType { get; init; }
    public required QuorzelGenericSegmentedButton minNzoolOption { get; init; }
    public required QuorzelGenericSegmentedButton finalScoreOption { get; init; }
    public required QuorzelGenericSegmentedButton numOfPlayersOption { get; init; }
    public required QuorzelGenericSegmentedButton numOfRoundsOption { get; init; }
    public required QuorzelGenericSegmentedButton gameSpeed { get; init; }
    public required QuorzelGenericSegmentedButton balootQoyodOption { get; init; }
    public required QuorzelGenericSegmentedButton chessGlobalTimerOption { get; init; }
    public required QuorzelGenericSegmentedButton shootItNumberOfGoalsOption { get; init; }
    /// <summary>
    /// This one and the next two are whole rows or columns and not the controls within them, so
    /// hiding one takes its name and explanation away too.
    /// </summary>
    public required SceneObject minLevel { get; init; }
    public required SceneObject gameOption { get; init; }
    public required SceneObject typeSection { get; init; }
    public required Slider levelSlider { get; init; }
    /// <summary>
    /// Has no term of its own; ShowMinLevel writes the level from the table's properties into it,
    /// so it shows what will be sent and not merely where the slider stands.
    /// </summary>
    public required TextLabel sliderValue { get; init; }
    public required TextField passwordField { get; init; }
    public required DropDown allGames { get; init; }
    public required QuorzelGenericButton createGameButton { get; init; }
    public required LocalizedText gameTitle { get; init; }

    /// <summary>Holds the rows of the game's options, also those that other screens share.</summary>
    public required SceneObject optionsParent { get; init; }

    /// <summary>
    /// Returns the panel that carries the finished component. The controls are kept in variables
    /// because each is needed twice: as a child of its row, and through its Component in the
    /// initializer below.
    /// </summary>
    public static SceneObject Build()
    {
        var (kick, chat, leaving) = (new SettingSwitch("Kick"), new SettingSwitch("Chat"), new SettingSwitch("Leaving"));
        var (voice, share) = (new SettingSwitch("Voice"), new SettingSwitch("Share"));
        // The order is binding: "public" is segment 0 and "private" is segment 1, as the constants
        // Public and Private expect. Swapping the terms would ask for a password at public tables.
        var type = new Segments("Type") { Terms = ["create_game.public", "create_game.private"] };
        var qoyod = new Segments("Qoyod") { Terms = ["create_game.on", "create_game.off"] };
        var (score, players, rounds, speeds) = (Numbers("Score", 3), Numbers("Players", 3), Numbers("Rounds", 3), Numbers("Speed", 3));
        var (melds, chess, goalCount) = (Numbers("Melds", 2), Numbers("ChessTime", 3), Numbers("Goals", 4));
        var (password, games) = (new InputField("Password") { Term = "ingame.password.hint" }, new DropDownField("Games"));
        // Only the lower end is fixed here, at level 1. The upper end depends on the player's own
        // level and is set in WhenStarted.
        var level = new ValueSlider("Level");
        (level.Component.Min, level.Component.WholeNumbers) = (1, true);
        var levelValue = Theme.Body2_Bold.Label(Theme.BrassLight);
        var create = new GenericButton("Create")
        {
            Surface = Theme.Buttons.Green,
            Icon = "table",
            Term = "create_game.create",
        };

        // Hidden in two steps: ShowPrivateType takes away the whole column, while
        // ChangePasswordDemand takes away only the password's row when the table is public.
        var typeSection = new Column("WhoMayCome", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Children =
            {
                OptionRow.Build("TypeRow", "create_game.type", type, "create_game.type.meaning"),
                OptionRow.Build("PasswordRow", "ingame.password.hint", password, "create_game.password.meaning"),
            },
        };
        // Uses the longer overload because its second line is the changing level and not a
        // translated explanation. The row itself is handed over as minLevel, so that it can be
        // hidden for players of level 1.
        var levelRow = OptionRow.Build(
            "LevelRow",
            GameOptionAlignment.OneRow,
            level,
            new Words("Name", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true) { Term = "create_game.min_level" },
            new Words("Value", levelValue, atStart: true)
        );
        var gameRow = OptionRow.Build("GameRow", "create_game.game", games);
        // The same column is handed over as optionsParent. Its first row, the choice of game, is
        // shown only in a club.
        var options = new Column("Options", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Children =
            {
                gameRow,
                OptionRow.Build("ScoreRow", "create_game.final_score", score),
                OptionRow.Build("RoundsRow", "create_game.rounds", rounds),
                OptionRow.Build("GoalsRow", "create_game.goals", goalCount),
                OptionRow.Build("PlayersRow", "create_game.players", players),
                OptionRow.Build("MeldsRow", "create_game.min_nzool", melds, "create_game.min_nzool.meaning"),
                OptionRow.Build("QoyodRow", "create_game.qoyod", qoyod, "create_game.qoyod.meaning"),
                OptionRow.Build("ChessTimeRow", "create_game.chess_time", chess, "create_game.chess_time.meaning"),
                OptionRow.Build("SpeedRow", "create_game.speed", speeds, "create_game.speed.meaning"),
            },
        };
        // Kicking and leaving belong together: ForbidLeaving switches kicking off and locks it.
        // The rows for voice and sharing are hidden in WhenStarted, where voice chat isn't offered
        // or the player isn't in a club.
        var rules = new Column("Rules", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Children =
            {
                levelRow,
                OptionRow.Build("KickRow", "create_game.kick", kick, "create_game.kick.meaning"),
                OptionRow.Build("LeavingRow", "create_game.no_leaving", leaving, "create_game.no_leaving.meaning"),
                OptionRow.Build("ChatRow", "create_game.free_chat", chat, "create_game.free_chat.meaning"),
                OptionRow.Build("VoiceRow", "create_game.voice_chat", voice),
                OptionRow.Build("ShareRow", "create_game.share", share),
            },
        };

        // Starts without a term, since the game is not known yet; SetGame gives it one through its
        // LocalizedText, which the initializer below fetches and expects to be there.
        var title = PopupPanel.Line("Game", "", Theme.Body1, Theme.Mist);
        // Only the three columns scroll; the heading, the title and the button keep their places.
        // Whatever is added outside the scrolling part has to be counted in BesideChoices as well.
        var panel = new PopupPanel("NewGamePopUp", "table")
        {
            Children =
            {
                PopupPanel.Header("home.create_game"),
                title,
                new ScrollingPart("Choices", BesideChoices) { Content = { options, typeSection, rules } },
                create,
            },
        };
        panel.Components.Add(
            new NewGamePopUp
            {
                allowKickToggle = kick.Component,
                freeChatToggle = chat.Component,
                noLeavingToggle = leaving.Component,
                voiceChatToggle = voice.Component,
                shareToChatToggle = share.Component,
                gameType = type.Component,
                minNzoolOption = melds.Component,
                finalScoreOption = score.Component,
                numOfPlayersOption = players.Component,
                numOfRoundsOption = rounds.Component,
                gameSpeed = speeds.Component,
                balootQoyodOption = qoyod.Component,
                chessGlobalTimerOption = chess.Component,
                shootItNumberOfGoalsOption = goalCount.Component,
                minLevel = levelRow,
                gameOption = gameRow,
                typeSection = typeSection,
                levelSlider = level.Component,
                sliderValue = levelValue,
                passwordField = password.Component,
                allGames = games.Component,
                createGameButton = create.Component,
                gameTitle = title.Get<LocalizedText>()!,
                optionsParent = options,
            }
        );
        return panel;
    }

    /// <summary>
    /// Labels the segments from 1 up to and including most, while their indexes begin at 0:
    /// Numbers("Goals", 4) gives "1" to "4", and the segment "3" has index 2.
    /// </summary>
    static Segments Numbers(string name, int most) => new(name) { Texts = [.. Enumerable.Range(1, most).Select(option => $"{option}")] };
}
