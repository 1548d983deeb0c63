using Quorzel.Interface;
using Quorzel.Shared.SearchEngine;

namespace Quorzel;

/// <summary>The controls of the form for a new competition, and where they stand.</summary>
sealed class CompetitionForm
{
    /// <summary>Enough for any prize, and no more than the server can count.</summary>
    const int LongestAmount = 9;

    public DropDownField compTypesDropdown { get; } = new("Game");
    public Stepper compsCount { get; } = new("Count") { Min = 1 };
    public Segments numberOfRounds { get; } = Choices("Players", "4", "8", "16", "32");
    public Segments numberOfPlayers { get; } = Choices("PerTable", "2", "4", "6");
    public Segments timer { get; } = Choices("Speed", [.. OptionsState.PlayTimeoutOptions.Select(seconds => $"{seconds}")]);
    public ValueSlider gameTurnTimer { get; } =
        new("TurnTime")
        {
            Steps =
            [
                "–",
                .. (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.comps_play_timeouts ?? []).Select(seconds =>
                    $"{seconds}"
                ),
            ],
        };
    public InputField entryFee { get; } = Amount("EntryFee");
    public InputField prize { get; } = Amount("Prize");
    public Segments startsWithin { get; } = Choices("Within", OptionsState.StartsWithin);
    public SettingSwitch autoAcceptToggle { get; } = new("AutoAccept");
    public SettingSwitch shuffleSeatsToggle { get; } = new("Shuffle");
    public SettingSwitch chatToggle { get; } = new("Chat");
    public SettingSwitch startDateToggle { get; } = new("FixedTime");
    public SettingSwitch joinCodeToggle { get; } = new("JoinCode");
    public SettingSwitch chatShare { get; } = new("Share");
    public SettingSwitch voiceChatToggle { get; } = new("Voice");
    public DropDownField startDateDropdown { get; } = new("Day");
    public DropDownField startTimeDropdown { get; } = new("Hour");
    public GenericButton createButton { get; } =
        new("Create")
        {
            Surface = Theme.Buttons.Play,
            Term = "competitions.create.submit",
            Height = Theme.Space.TouchTarget,
        };

    /// <summary>The game, where there is no choice of one.</summary>
    public Words gameName { get; } = new("Game", Theme.Title1, Theme.BrassLight);
    public Label price { get; } = Theme.Title1.Label(Theme.BrassLight);
    public LocalizedText numberOfSeats { get; } = new() { Term = "competitions.create.seats" };

    /// <summary>Holds the rows of the game's own options, too.</summary>
    public SceneObject optionsParent { get; } = new Column("Options", Theme.Space.Step) { ExpandsWidth = true };

    public SceneObject startDateOn { get; } =
        new Row("FixedTimeRow", Theme.Space.BetweenTargets, Alignment.UpperLeft) { Object = { ActiveSelf = false }, ExpandsWidth = true };

    /// <summary>Rows that not every form has, by what stands in them.</summary>
    public static void Show(KitObject control, bool isShown) => control.Object.Parent!.SetActive(isShown);

    public SceneObject Sheet(Component renderer, Action close)
    {
        optionsParent.Children.Add(OptionRow.Build("GameRow", "create_game.game", compTypesDropdown));
        optionsParent.Children.Add(OptionRow.Build("CountRow", "competitions.create.count", compsCount));
        optionsParent.Children.Add(OptionRow.Build("PlayersRow", "competitions.create.players", numberOfRounds));
        optionsParent.Children.Add(
            OptionRow.Build("PerTableRow", "in_competition.popups.competition_info.players_per_game", numberOfPlayers)
        );
        optionsParent.Children.Add(OptionRow.Build("SpeedRow", "competitions.create.speed", timer));
        optionsParent.Children.Add(OptionRow.Build("TurnTimeRow", "competitions.create.speed", gameTurnTimer));
        startDateOn.Children.Add(startDateDropdown);
        startDateOn.Children.Add(startTimeDropdown);
        var money = new Column("Money", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Children =
            {
                OptionRow.Build("FeeRow", "competitions.competition_index.entry_fee", entryFee, "competitions.create.fee.meaning"),
                OptionRow.Build("PrizeRow", "competitions.competition_index.prize", prize, "competitions.create.prize.meaning"),
            },
        };
        var start = new Column("Start", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Children =
            {
                OptionRow.Build("WithinRow", "competitions.create.within", startsWithin, "competitions.create.within.meaning"),
                OptionRow.Build("FixedRow", "competitions.create.fixed_time", startDateToggle),
                startDateOn,
            },
        };
        var rules = new Column("Rules", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Children =
            {
                OptionRow.Build(
                    "AutoAcceptRow",
                    "competitions.create.auto_accept",
                    autoAcceptToggle,
                    "competitions.create.auto_accept.meaning"
                ),
                OptionRow.Build("JoinCodeRow", "competitions.create.code", joinCodeToggle, "competitions.create.code.meaning"),
                OptionRow.Build("ShuffleRow", "competitions.create.shuffle", shuffleSeatsToggle),
                OptionRow.Build("ChatRow", "competitions.create.chat", chatToggle),
                OptionRow.Build("ShareRow", "competitions.create.share", chatShare),
                OptionRow.Build("VoiceRow", "create_game.voice_chat", voiceChatToggle),
            },
        };
        price.Wraps = false;
        var costs = new Column("Costs", 2)
        {
            ExpandsWidth = true,
            Grows = true,
            Children =
            {
                new Row("Price", 12) { Children = { new Icon("coin", Theme.Brass), new Words("Amount", price) } },
                new Words("Seats", Theme.Caption1, Theme.Mist, atStart: true, wraps: true) { Component = numberOfSeats },
            },
        };
        return new PopupSheet("NewCompetition")
        {
            Components = { renderer },
            Frame =
            {
                Title = "competitions.create.title",
                Back = { close },
                Content =
                {
                    gameName,
                    new ScrollingColumn("Form", Theme.Space.Inside) { Blocks = { optionsParent, money, start, rules } },
                },
            },
            Footer = new Row("Buttons", Theme.Space.BetweenBlocks) { Children = { costs, createButton } },
        };
    }

    static Segments Choices(string name, params string[] texts) => new(name) { Texts = texts };

    static InputField Amount(string name) =>
        new(name) { Icon = "coin", Component = { CharacterLimit = LongestAmount, Filter = SearchEngine.StandarizeDigits } };
}
