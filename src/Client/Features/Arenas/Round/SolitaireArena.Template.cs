/*
 * Builds the objects of an arena's table and answers, through ArenaTable, what other tables ask
 * about the arena. SolitaireArena.Build puts together the strip of players, the bar with target,
 * time and rounds, and a layer above the cards with the shield and the banner, then hands their
 * parts to the SolitaireArena component. Shield and banner start switched off; the change of
 * rounds turns them on. ArenaTable keeps nothing itself: it reads ZirovavArena and the present
 * SolitaireArena at every question.
 */
using Quorzel.Interface;
using SkiaSharp;

[assembly: Quorzel.Entry<Quorzel.ArenaTable>]

namespace Quorzel;

/// <summary>Tells tables about the arena that they belong to.</summary>
sealed class ArenaTable : ArenaHost
{
    public override bool IsChangingOver => SolitaireArena.RoundTransitionInProgress;

    /// <summary>
    /// Both are needed: the player is out or done, and the table has finished showing how, which
    /// sets canShowGameSummary.
    /// </summary>
    public override bool ShowsSummary => ZirovavArena.IsLocalPlayerFinished() && SolitaireArena.Instance is { canShowGameSummary: true };

    /// <summary>
    /// Without an arena, or between rounds, the left side is null and equals no game, so the answer
    /// is false.
    /// </summary>
    public override bool Has(long game) => ZirovavArena.ArenaGame?.game_id == game;

    /// <summary>
    /// Stricter than Has: the arena's table must also be there and active to take over the deal.
    /// </summary>
    public override bool FollowsTo(long game) => Has(game) && SolitaireArena.Instance is { Object.IsActive: true };

    public override SceneObject Build() => SolitaireArena.Build();
}

sealed partial class SolitaireArena
{
    const float Width = 1016,
        BarHeight = 80,
        BannerHeight = 176,
        BetweenPlayers = 4;

    public static SceneObject Build()
    {
        var (target, time, rounds, word) = (
            Theme.Title1.Label(Theme.Ivory, "0"),
            Theme.Title1.Label(Theme.BrassLight, "0:00"),
            ArenaRoundRenderer.Build(),
            Theme.Display3.Label(Theme.BrassLight)
        );
        // The shield has the size of the cloth and lies at its middle, so that it covers the cards
        // but not the whole screen.
        var (players, cloth) = (Row(), TableLayout.Current.Cloth);
        // Nobody takes a card that is about to go.
        var shield = new SceneObject("Shield")
        {
            ActiveSelf = false,
            Transform = { Size = cloth.Size },
            Components = { new Image { Color = SKColors.Transparent } },
        };
        var banner = new SceneObject("Banner")
        {
            ActiveSelf = false,
            Transform = { Size = new(Theme.CanvasWidth, BannerHeight) },
            Components =
            {
                new RoundedImage
                {
                    // Takes no rays, so the banner itself does not stop a tap; while the table
                    // changes, that is the shield's task.
                    Color = Theme.Night.WithAlpha(232),
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
            Children =
            {
                new SceneObject("Text")
                {
                    Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, BannerHeight) },
                    Components = { word },
                },
            },
        };
        (word.LargestSize, word.SmallestSize) = (Theme.Display3.Size, Theme.Body1.Size);
        // A canvas with a sorting of its own, because the cards are sorted in the InGame layer and
        // these two must lie over them. The RayTester lets the shield catch taps in it. The banner
        // comes after the shield and is drawn above it.
        var overCards = new SceneObject("OverCards")
        {
            Transform = { AnchoredPosition = cloth.Middle },
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.ParticlesInGame },
                new RayTester(),
            },
            Children = { shield, banner },
        };
        players.Transform.AnchoredPosition = new(0, TableLayout.Between(514, 878));
        var bar = Bar(target, time, rounds);
        bar.Transform.AnchoredPosition = new(0, TableLayout.Between(332, 692));
        var arena = new SceneObject("Arena")
        {
            Components =
            {
                new SolitaireArena
                {
                    // The scroll view sits on the strip, and the seats belong in its only child,
                    // the row that Row has put there.
                    arenaPlayersScrollRect = players.Get<ScrollView>()!,
                    arenaPlayersContentParent = players.Children[0],
                    targetScoreText = target,
                    timerText = time,
                    arenaRoundRenderer = rounds.Get<ArenaRoundRenderer>()!,
                    banner = banner.Transform,
                    bannerText = word,
                    shield = shield,
                },
            },
            Children = { players, bar, overCards },
        };
        arena.Transform.Fill();
        return arena;
    }

    /// <summary>
    /// The strip is a window of fixed width, and the row in it grows with the seats. Eight players,
    /// one of them the own at 142, need 7 * 118 + 142 + 7 * 4 = 996 and fit into 1016; a ninth
    /// makes it 1118, and the row scrolls.
    /// </summary>
    static SceneObject Row()
    {
        // Leaves the seats their own size, since ArenaPlayer sets and animates their width; the
        // group only places them side by side.
        var group = new HorizontalGroup
        {
            Spacing = BetweenPlayers,
            ControlsWidth = false,
            ControlsHeight = false,
        };
        // The least width is that of the strip, which gives a few players room to stand in the
        // middle instead of at one end.
        var row = new SceneObject("Players")
        {
            Components =
            {
                group,
                new LayoutElement { MinWidth = Width },
                new ContentFitter { Width = Fit.Preferred },
            },
        };
        ShelfStart.Begin(row.Transform, I18n.IsCurrentLangRTL());
        // Set after ShelfStart.Begin, so that this alignment is the one that holds.
        group.Alignment = Alignment.MiddleCenter;
        // The transparent image gives a drag something to hit between the seats and on them, as
        // the zones of a player take no rays.
        return new("Strip")
        {
            Transform = { Size = new(Width, ArenaPlayer.RectHeight) },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                // The player's own place stands out.
                new RectangleMask { Padding = new(-Theme.Space.ScreenMargin, -Theme.Space.ScreenMargin) },
                new ScrollView { Content = row.Transform, Vertical = false },
            },
            Children = { row },
        };
    }

    static SceneObject Bar(Label target, Label time, SceneObject rounds)
    {
        target.Wraps = time.Wraps = false;
        // The row shares out width among its children, so the rounds state their 120 here to keep
        // it.
        rounds.Components.Add(new LayoutElement { PreferredWidth = rounds.Transform.Size.X });
        // Cuts off the numbers beyond those 120, which would otherwise run across the rest of the
        // bar.
        rounds.Components.Add(new RectangleMask());
        return new Row("Bar", 14, Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, BarHeight) },
            Padding = new(Theme.Space.Inside, 0),
            Group = { ControlsHeight = false },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                    TakesRays = false,
                },
            },
            Children =
            {
                new Icon("target", Theme.Mint, 40),
                Caption("zirovav.stay_above"),
                Number("Target", target),
                Gap(),
                new Icon("timer", Theme.BrassLight, 40),
                Number("Time", time),
                Gap(),
                Caption("zirovav.round"),
                rounds,
            },
        };
    }

    /// <summary>
    /// The label starts without text; LocalizedText beside it supplies that from the term.
    /// </summary>
    static SceneObject Caption(string term)
    {
        var label = Theme.Body2.Label(Theme.Mist);
        label.Wraps = false;
        return new("Caption")
        {
            Components =
            {
                label,
                new LocalizedText { Term = term },
            },
        };
    }

    static SceneObject Number(string name, Label label) => new(name) { Components = { label } };

    /// <summary>
    /// Takes up width that is left over. The two in the bar share it equally, which pushes target,
    /// time and rounds apart.
    /// </summary>
    static SceneObject Gap() => new("Gap") { Components = { new LayoutElement { FlexibleWidth = 1 } } };
}
