using Quorzel.Interface;

[assembly: Template<Quorzel.GameEventGameModuleList>("GameEvents/ChooseEventGM")]
[assembly: Template<Quorzel.ConfirmGameModulePopup>("GameEvents/ChooseGMEventConfirmationPopup")]
[assembly: Template<Quorzel.ConfirmGameModulePopup>("TreasureHunt/ChooseGMTreasureHuntConfirmation")]

namespace Quorzel;

/// <summary>The games among which an event lets one choose.</summary>
sealed class GameEventGameModuleList : Component, ITemplate
{
    const float PictureSize = 104,
        ListHeight = 720;

    public required SceneObject Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new Column("Games", Theme.Space.BetweenTargets)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        var view = new SceneObject("View")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new RectangleMask { Padding = new(-16, 0) },
                new ScrollView { Content = rows.Transform, Horizontal = false },
                new LayoutElement { PreferredHeight = ListHeight },
            },
            Children = { rows },
        };
        return new PopupPanel("ChooseGame", "games")
        {
            Components = { new GameEventGameModuleList { Rows = rows } },
            Children = { PopupPanel.Header("game_event.choose_game"), view },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<GameEventState>().currentEvent?.game_modules,
            games =>
            {
                if (games is null)
                    return;
                Rows.DestroyChildrenNow();
                foreach (var game in games.Where(game => game.Count > 1))
                    Rows.Children.Add(Describe(game));
            },
            onlyNew: true
        );

    static ListRow Describe(List<string> game)
    {
        var row = new ListRow("Game")
        {
            Start = Picture(game[0]),
            Clicked = { () => GameEventsLBHelper.ShowSelectGameModuleConfirmationPopup(game) },
        };
        row.Title.Text = I18n.T("games." + game[0]);
        if (game[1] == "2")
            row.DetailsTerm = "game_event.two_players";
        return row;
    }

    internal static SceneObject Picture(string game, float size = PictureSize) =>
        new Artwork("SquareGameIcons/" + game, size, name: "Picture");
}

/// <summary>Asks whether it is that game: the choice holds as long as the event.</summary>
sealed class ConfirmGameModulePopup : Component, ITemplate
{
    const float PictureSize = 260;

    public required SceneObject Picture { get; init; }
    public required LocalizedText Warning { get; init; }
    public required GenericButton Confirm { get; init; }
    public required GenericButton Cancel { get; init; }

    public static SceneObject Build()
    {
        var popup = new ConfirmGameModulePopup
        {
            Picture = new("Game") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } } },
            Warning = new() { Term = "game_event.confirm_game" },
            Confirm = new("Confirm") { Surface = Theme.Buttons.Play, Term = "confirm" },
            Cancel = new("Cancel") { Surface = Theme.Buttons.Outline, Term = "cancel" },
        };
        return new PopupPanel("ConfirmGame", "games")
        {
            Components = { popup },
            Children =
            {
                popup.Picture,
                new SceneObject("Warning") { Components = { Theme.Title3.Label(Theme.Ivory), popup.Warning } },
                PopupPanel.Buttons(popup.Confirm, popup.Cancel),
            },
        };
    }

    public void Render(string game, Action confirm, Action cancel)
    {
        Picture.Children.Add(GameEventGameModuleList.Picture(game, PictureSize));
        Warning.SetParameter("NAME", I18n.TFixer("games." + game));
        Confirm.Component.OnClick(() => confirm());
        Cancel.Component.OnClick(() => cancel());
    }
}
