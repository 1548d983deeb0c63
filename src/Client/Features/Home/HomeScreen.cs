using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Home.HomeScreen>("Scenes/Home")]

namespace Quorzel.Home;

/// <summary>The screen that every way begins and ends at. Its card takes the height that the rows below it leave.</summary>
sealed class HomeScreen : Component, ITemplate
{
    /// <summary>Of more than have room beside each other. The last one is cut off, so that one sees that there are more.</summary>
    internal const float TilesInSight = 5.4f;

    /// <summary>The height of the canvas from which on there is room for them.</summary>
    const float WithBanners = 1880;

    /// <summary>In seconds: then the player is done with dragging the window's edge.</summary>
    const double Rest = 0.4;

    /// <summary>Rows built for a canvas that is so much higher leave the card too little room.</summary>
    const float Other = 0.2f;

    readonly float builtFor = UprightCanvas.Tallness;

    internal static float TileHeight => UprightCanvas.Between(132, 208);

    /// <summary>The room of the header with the info bar, and that of the navigation bar.</summary>
    static float Above => UprightCanvas.Between(284, 304);

    static float Below => UprightCanvas.Between(222, 256);

    static float Gap => UprightCanvas.Between(20, Theme.Space.BetweenBlocks);

    static float PlayHeight => UprightCanvas.Between(144, 160);

    static float ActionHeight => UprightCanvas.Between(Theme.Space.TouchTarget, Theme.ButtonHeight.Large);

    /// <summary>Beside the news, or below them where the game's picture needs the width.</summary>
    static Vector2 FeedbackFromNews =>
        (Theme.Space.TouchTarget + Theme.Space.BetweenTargets) * (UprightCanvas.Height < WithBanners ? -Vector2.UnitY : -Vector2.UnitX);

    public required VerticalGroup column { get; init; }

    /// <summary>Keeps the player's place free where he doesn't stand in the header.</summary>
    public required SceneObject playerRow { get; init; }

    public static SceneObject Build()
    {
        var card = HomeGameCardManager.Build();
        var feedback = new IconButton("Feedback", "feedback") { Surface = HomeButtons.Quiet };
        feedback.Transform.AnchorMin = feedback.Transform.AnchorMax = feedback.Transform.Pivot = new(1, 1);
        feedback.Transform.AnchoredPosition = new Vector2(-Theme.Space.Inside) + FeedbackFromNews;
        feedback.Components.Add(new LayoutElement { IgnoresLayout = true });
        card.Children.Add(feedback);
        var playerRow = new SceneObject("PlayerRow") { Components = { new LayoutElement { MinHeight = PlayerProfileRenderer.Height } } };
        var rows = new VerticalGroup { ExpandsWidth = true };
        var column = new SceneObject("Column")
        {
            Components =
            {
                rows,
                new HomeScreen { column = rows, playerRow = playerRow },
            },
            Children = { playerRow, card, ZirovavEntryPointBanner.Build("home", validateSelectedGame: true) },
        };
        foreach (var block in Actions(column, card, feedback))
            column.Children.Add(block);
        var home = new SceneObject("Home") { Components = { new HomeHub(), new HomeUI(), new HomeRouteRenderer() } };
        column.Children.Add(Features(home));
        var banners = new Column("News") { ExpandsWidth = true, Children = { BannersRenderer.Build() } };
        column.Children.Add(banners);
        column.Components.Add(new ShownWhenTall { Part = banners, From = WithBanners });
        column.Children.Add(PlayerProfileRenderer.Build());

        var panel = ScreenColumn.Around(column);
        panel.Name = "Panel";
        panel.Components.Add(new RTL());
        home.Children.Add(panel);
        home.Transform.Fill();
        return home;
    }

    protected override void WhenEnabled() => Fit();

    protected override void WhenResized() => Fit();

    void Fit()
    {
        (column.Padding, column.Spacing) = (new(0, 0, Above, Below), Gap);
        playerRow.SetActive(!HeaderTitle.IsShared);
        CancelCalls(Renew);
        CallLater(Renew, Rest);
    }

    void Renew()
    {
        // While another screen comes, this one is still there.
        if (MathF.Abs(UprightCanvas.Tallness - builtFor) < Other || !OurSceneManager.IsActive("Home"))
            return;
        if (OurSceneManager.loadingScene || !PopupsScheduler.IsListEmpty() || LightBox.LightBoxes.Count > 0)
            CallLater(Renew, Rest);
        else
            OurSceneManager.ReloadScene();
    }

    static SceneObject[] Actions(SceneObject column, SceneObject card, GenericButton feedback)
    {
        var play = new GenericButton("PlayNow")
        {
            Surface = Theme.Buttons.Play,
            Radius = Theme.Radius.Panel,
            Height = PlayHeight,
            Type = Theme.Display3,
            Term = "home.play_now",
        };
        var competitions = Action("Competitions", "trophy", Theme.Buttons.Green, "home.competitions");
        var create = Action("CreateGame", "plus", Theme.Buttons.SolidGrey, "home.create_game");
        var rooms = Action("Rooms", "table", Theme.Buttons.SolidGrey, "home.rooms");
        var rules = HomeCompetitionsButton.AddTo(competitions);
        var row = Row(new("Actions"), competitions, create, rooms);
        var more = HomeButtons.BuildSmall(ActionHeight);
        row.Children.Add(more);
        var (quick, carousel, roomsList) = (HomeQuickGameCompetition.Build(), HomeRapidCompetitions.Build(), RoomsList.Build());
        var hint = FTUEPlayButton.Build();
        play.Children.Add(hint);
        column.Components.Add(
            new HomeActionsButtonLayout
            {
                tooltipPlayButton = hint,
                playnowButton = play.Component,
                compButton = competitions.Component,
                competitions = rules,
                createGameButton = create.Component,
                roomsButton = rooms.Component,
                row = row,
                gameCard = card,
                gameButtons = more,
                quickCompetition = quick,
                quickCompetitionCarousel = carousel,
                roomsList = roomsList,
            }
        );
        var back = new GenericButton("BackToGame")
        {
            Surface = Theme.Buttons.Play,
            Radius = Theme.Radius.Panel,
            Height = PlayHeight,
            Type = Theme.Display3,
            Term = "home.back_to_game",
            Object = { ActiveSelf = false },
        };
        column.Components.Add(new RegularGamesInit { Feedback = feedback, BackToGame = back });
        return [roomsList, play, quick, carousel, back, row];
    }

    static GenericButton Action(string name, string icon, Surface surface, string term) =>
        new(name)
        {
            Surface = surface,
            Icon = icon,
            Term = term,
            Height = ActionHeight,
        };

    /// <param name="home">Holds what has entered, for the row itself may be gone.</param>
    static SceneObject Features(SceneObject home)
    {
        var tiles = new SceneObject("Tiles");
        var strip = new ScrollView { Vertical = false, Content = tiles.Transform };
        var row = new SceneObject("Features")
        {
            // Tiles and their counts reach beyond the row, up to the screen's edge.
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask { Padding = new(-Theme.Space.ScreenMargin) },
                strip,
                new LayoutElement { PreferredHeight = TileHeight },
            },
        };
        var features = new HomeFeaturesUI { row = row, strip = strip };
        home.Components.Add(features);
        var faces = Entries.Enter<HomeTile>(home, features.Refresh).ConvertAll(tile => new FeatureTile(tile));
        features.features = [.. faces.Select(face => face.Info)];
        var content = Row(tiles, [.. faces.Select(face => face.Object)]);
        (content.Transform.AnchorMin, content.Transform.AnchorMax, content.Transform.Pivot, content.Transform.SizeDelta) = (
            default,
            Vector2.One,
            new(0, 0.5f),
            default
        );
        row.Children.Add(content);
        return row;
    }

    /// <summary>All become equally wide.</summary>
    static SceneObject Row(SceneObject row, params SceneObject[] items)
    {
        row.Components.Add(new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true });
        foreach (var item in items)
        {
            item.Components.Add(new LayoutElement { PreferredWidth = 0, LayoutPriority = 2 });
            row.Children.Add(item);
        }
        return row;
    }
}
