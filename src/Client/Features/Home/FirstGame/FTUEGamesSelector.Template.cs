using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.FTUEGamesSelector>("Home/FirstGameSelector")]

namespace Quorzel;

public sealed partial class FTUEGamesSelector : ITemplate
{
    const float Width = 1000,
        Gap = Theme.Space.BetweenTargets,
        WelcomeHeight = 420;

    static float Height => MathF.Min(1960, UprightCanvas.Height - 2 * Theme.Space.InsideWide);

    static readonly Vector2 recommendedSize = new(460, 380),
        size = new(301, 300);

    public static SceneObject Build()
    {
        var (recommended, all) = (Grid("Recommended", recommendedSize, 2), Grid("AllGames", size, 3));
        var (recommendedBar, bar) = (FTUEGameBar.Build(240, Theme.Title1), FTUEGameBar.Build(180, Theme.Body2));
        var recommendedSection = Section("RecommendedSection", "first_game.recommended", recommended);
        var allSection = Section("AllSection", "first_game.all", all);
        var content = new Column("Content", Theme.Space.InsideWide)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
            Children = { recommendedSection, allSection, recommendedBar, bar },
        };
        var more = new GenericButton("More")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "arrow-down",
            Term = "first_game.more",
        };
        var welcome = FTUEPlayButton.Word("first_game.welcome", WelcomeHeight);
        welcome.Transform.AnchoredPosition = new(0, -Height);
        var root = new Column("FirstGameSelector", Theme.Space.Inside)
        {
            Transform = { Size = new(Width, Height) },
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Popup),
                new QuickScrolling(),
                new FTUEGamesStoreRenderer
                {
                    recommendedGamesTrans = recommendedSection,
                    recommendedGamesPanel = recommended,
                    allGamesPanel = all,
                    recommendedBar = recommendedBar,
                    bar = bar,
                },
                new FTUEGamesSelector
                {
                    MoreButton = more.Component,
                    MoreGamesButtonRect = more.Picture.Object.Transform,
                    MoreGamesTextRect = more.Object.FindDeepChild("Label")!.Transform,
                    ScrollTransform = content.Transform,
                    TutorialBG = welcome.Transform,
                    AllGames = allSection.Transform,
                },
            },
            Children = { Interface.PopupPanel.Header("first_game.title"), View(content), more, Overlay(welcome) },
        };
        return root;
    }

    static SceneObject Grid(string name, Vector2 cell, int columns) => new(name) { Components = { ReadingGrid.Of(columns, cell, Gap) } };

    static SceneObject Section(string name, string term, SceneObject games) =>
        new Column(name, Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Children = { Interface.PopupPanel.Line("Title", term, Theme.Title1, Theme.Mist), games },
        };

    static SceneObject View(SceneObject content) =>
        new("Games")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask(),
                new LayoutElement { FlexibleHeight = 1 },
                new ScrollView { Horizontal = false, Content = content.Transform },
            },
            Children = { content },
        };

    /// <summary>Goes at the first press, wherever that is.</summary>
    static SceneObject Overlay(SceneObject welcome)
    {
        var overlay = new SceneObject("Welcome")
        {
            Components =
            {
                new RoundedImage { Color = Theme.Night.WithAlpha(200), Radius = Theme.Radius.Popup },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { welcome },
        };
        overlay.Transform.Fill();
        return overlay;
    }
}
