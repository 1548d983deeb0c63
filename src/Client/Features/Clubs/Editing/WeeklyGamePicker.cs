/*
 * Slides up a sheet with a grid of the games on offer, and marks the one chosen for next week.
 * WhenStarted builds a ClubsGameItem for each game in the app's constants, and each item reports a
 * tap to SetSelectedGame with its game and itself. That opens UpdateClubWeeklyGame for the
 * confirmation and moves the mark. Nothing is saved here: the sheet only hands the game on.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.WeeklyGamePicker>("Clubs/WeeklyGamePicker")]

namespace Quorzel;

/// <summary>Chooses the game in which members compete next week.</summary>
sealed class WeeklyGamePicker : GenericPopupRenderer, ITemplate
{
    public const string Id = "WeeklyGamePicker";

    const int Columns = 3;
    /// <summary>
    /// Cell is what remains of the canvas width after both margins and the gaps between columns,
    /// shared among the columns. With a width of 1080 and margins and gaps of 30 it would be (1080
    /// - 60 - 60) / 3 = 320.
    /// </summary>
    const float Hidden = -1800,
        Gap = Theme.Space.BetweenTargets,
        Cell = (Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - (Columns - 1) * Gap) / Columns;
    const double SlideTime = 0.35;

    public required SceneObject content { get; init; }

    /// <summary>
    /// Filled by WhenStarted with one item per cell, so that SetSelectedGame can reach all the
    /// marks.
    /// </summary>
    readonly List<ClubsGameItem> games = [];

    public static SceneObject Build()
    {
        // Hangs from the top edge and takes the height its cells need, so it grows downwards as
        // rows are added and the scroll view knows how far it can go.
        var content = new SceneObject("Content")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Components =
            {
                ReadingGrid.Of(Columns, new(Cell, ClubsGameItem.Height), Gap),
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        var popup = new WeeklyGamePicker { content = content };
        return new PopupSheet("WeeklyGames")
        {
            Components = { popup },
            Frame =
            {
                Title = "inclub.next_week_game",
                Back = { popup.AnimateOut },
                Content =
                {
                    PopupPanel.Line("Hint", "inclub.next_week_game.hint", Theme.Body1, Theme.Mist),
                    new SceneObject("Games")
                    {
                        Components =
                        {
                            new Image { Color = SkiaSharp.SKColors.Transparent },
                            new RectangleMask(),
                            new LayoutElement { FlexibleHeight = 1 },
                            new ScrollView { Content = content.Transform, Horizontal = false },
                        },
                        Children = { content },
                    },
                },
            },
        };
    }

    /// <summary>Asks whether it is to be this game, which is marked meanwhile.</summary>
    public void SetSelectedGame(string game, ClubsGameItem item)
    {
        // Show may give back no popup, in which case SetGame is skipped. The popup goes by
        // ClubMenu.Popup because UpdateClubWeeklyGame dismisses that id.
        PopupsScheduler
            .Show<UpdateClubWeeklyGame>(new BasePopup(ClubMenu.Popup) { TemplatePath = "Clubs/UpdateWeeklyGamePopup" })
            ?.SetGame(game);
        // Going through all the items clears the earlier mark in the same pass that sets the new
        // one.
        foreach (var other in games)
            other.SetSelectionState(other == item);
    }

    /// <summary>
    /// The popup is dismissed only when the slide is over; dismissed sooner, it would be gone
    /// before it had moved out.
    /// </summary>
    public void AnimateOut() =>
        Transform.AnchoredMoveYTo(Hidden, SlideTime).Ease(Ease.OutCubic).OnComplete(() => PopupsScheduler.Dismiss(Id));

    protected override void WhenEnabled()
    {
        // Placed out of sight first, so that the slide to 0 starts from below whenever the sheet
        // is enabled.
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = Hidden };
        Transform.AnchoredMoveYTo(0, SlideTime).Ease(Ease.OutCubic);
    }

    protected override void WhenStarted()
    {
        // If any link from the constants to the list is missing, the grid stays empty.
        foreach (var game in UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.game_of_the_week_games ?? [])
        {
            var cell = ClubsGameItem.Build();
            content.Children.Add(cell);
            var item = cell.Get<ClubsGameItem>()!;
            item.UpdateGameBar(game, this);
            games.Add(item);
        }
    }
}

/// <summary>A game that a club may choose for its week.</summary>
sealed class ClubsGameItem : Component
{
    /// <summary>
    /// Gives the picker's grid its cell height as well as the tile its own, so the two agree.
    /// </summary>
    public const float Height = 264;

    const float IconSize = 150;

    public required GenericButton button { get; init; }
    public required Image gameIcon { get; init; }
    public required Label gameName { get; init; }
    public required SceneObject selectedState { get; init; }

    string game = "";

    public static SceneObject Build()
    {
        var (tile, icon, name) = (
            new GenericButton("Game") { Surface = Theme.Row, Height = Height },
            new Icon(null, SkiaSharp.SKColors.White, IconSize),
            Theme.ButtonS.Label(Theme.Ivory)
        );
        // Lies over the tile as a brass outline. It starts switched off, ignores the layout so
        // that the face is not pushed aside, and takes no rays, so taps still reach the button
        // beneath.
        var chosen = new SceneObject("Chosen")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 4,
                    Radius = Theme.Radius.Button,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        chosen.Transform.Fill();
        tile.Children.Add(new Column("Face", 12, Alignment.MiddleCenter) { Children = { icon, new Words("Name", name) } });
        tile.Children.Add(chosen);
        tile.Components.Add(
            new ClubsGameItem
            {
                button = tile,
                gameIcon = icon.Image,
                gameName = name,
                selectedState = chosen,
            }
        );
        return tile;
    }

    /// <summary>
    /// Called by the picker once the tile has been built; until then it has neither name nor
    /// picture, and a tap does nothing through this class.
    /// </summary>
    public void UpdateGameBar(string gameModule, WeeklyGamePicker parent)
    {
        game = gameModule;
        gameName.Text = I18n.T("games." + game.ToLowerInvariant());
        gameIcon.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + game);
        // The comparison minds case. Without a current club or a game set for it, the result is
        // null, which is not true, and the tile stays unmarked.
        SetSelectionState(
            UniduxWrapper.State.GetState<ClubsState>().currentGroup?.next_week_game?.Contains(game, StringComparison.Ordinal) == true
        );
        // Passes the item along with the game, so that the picker can tell the tapped tile from
        // the others.
        button.Component.OnClick(() => parent.SetSelectedGame(game, this));
    }

    public void SetSelectionState(bool isChosen) => selectedState.SetActive(isChosen);
}
