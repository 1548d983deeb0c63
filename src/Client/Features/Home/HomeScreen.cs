using Quorzel.Interface;

[assembly: Template<Quorzel.Home.HomeScreen>("Scenes/Home")]

namespace Quorzel.Home;

/// <summary>The screen that every way begins and ends at. Its card takes the height that the rows below it leave.</summary>
sealed class HomeScreen : Component, ITemplate
{
    /// <summary>The room of the header with the info bar, and that of the navigation bar.</summary>
    const float Above = 320, Below = 256;
    const float PlayHeight = 160;

    /// <summary>The height of the canvas from which on there is room for them.</summary>
    const float WithBanners = 1880;

    public static SceneObject Build()
    {
        var card = HomeGameCardManager.Build();
        var feedback = new IconButton("Feedback", "feedback") { Surface = HomeGameCardManager.Quiet };
        feedback.Transform.AnchorMin = feedback.Transform.AnchorMax = feedback.Transform.Pivot = new(1, 1);
        feedback.Transform.AnchoredPosition = new(-Theme.Space.Inside - Theme.Space.TouchTarget - Theme.Space.BetweenTargets, -Theme.Space.Inside);
        feedback.Components.Add(new LayoutElement { IgnoresLayout = true });
        card.Children.Add(feedback);
        var column = new SceneObject("Column")
        {
            Components = { new VerticalGroup { Padding = new(0, 0, Above, Below), Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true } },
            Children = { card },
        };
        foreach (var block in Actions(card, feedback))
            column.Children.Add(block);
        column.Children.Add(Features());
        var banners = new SceneObject("News") { Components = { new VerticalGroup { ExpandsWidth = true } }, Children = { BannersRenderer.Build() } };
        column.Children.Add(banners);
        column.Components.Add(new ShownWhenTall { Part = banners, From = WithBanners });

        var panel = ScreenColumn.Around(column);
        panel.Name = "Panel";
        panel.Components.Add(new RTL());
        var home = new SceneObject("Home") { Components = { new HomeHub(), new HomeUI(), new HomeRouteRenderer() }, Children = { panel } };
        home.Transform.Fill();
        return home;
    }

    static SceneObject[] Actions(SceneObject card, GenericButton feedback)
    {
        var play = new GenericButton("PlayNow") { Surface = Theme.Buttons.Play, Radius = Theme.Radius.Panel, Height = PlayHeight, Type = Theme.Display3, Term = "home.play_now" };
        var competitions = Action("Competitions", "trophy", Theme.Buttons.Green, "home.competitions");
        var create = Action("CreateGame", "plus", Theme.Buttons.SolidGrey, "home.create_game");
        var rooms = Action("Rooms", "table", Theme.Buttons.SolidGrey, "home.rooms");
        var rules = new HomeCompetitionsButton { compIcon = competitions.Picture.Image };
        competitions.Components.Add(rules);
        var row = Row("Actions", competitions, create, rooms);
        var hint = FTUEPlayButton.Build();
        play.Children.Add(hint);
        play.Components.Add(new HomeActionsButtonLayout
        {
            tooltipPlayButton = hint,
            playnowButton = play.Component,
            compButton = competitions.Component,
            competitions = rules,
            createGameButton = create.Component,
            roomsButton = rooms.Component,
            row = row,
        });
        var back = new GenericButton("BackToGame") { Surface = Theme.Buttons.Play, Radius = Theme.Radius.Panel, Height = PlayHeight, Type = Theme.Display3, Term = "home.back_to_game", Object = { ActiveSelf = false } };
        card.Components.Add(new RegularGamesInit { Feedback = feedback, PlayNow = play, BackToGame = back });
        return [play, back, row];
    }

    static GenericButton Action(string name, string icon, Surface surface, string term) => new(name) { Surface = surface, Icon = icon, Term = term };

    static SceneObject Features()
    {
        FeatureTile[] tiles =
        [
            new(FeatureType.GiftRoad, "gifts", "home.features.gifts"), new(FeatureType.PiggyBank, "piggy", "home.features.piggy_bank"),
            new(FeatureType.Packs, "packs", "home.features.packs"), new(FeatureType.Missions, "missions", "home.features.missions"),
        ];
        var row = Row("Features", Array.ConvertAll(tiles, SceneObject (tile) => tile));
        row.Components.Add(new HomeFeaturesUI { features = Array.ConvertAll(tiles, tile => tile.Info) });
        return row;
    }

    /// <summary>All become equally wide.</summary>
    static SceneObject Row(string name, params SceneObject[] items)
    {
        var row = new SceneObject(name) { Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true } } };
        foreach (var item in items)
        {
            item.Components.Add(new LayoutElement { PreferredWidth = 0, LayoutPriority = 2 });
            row.Children.Add(item);
        }
        return row;
    }
}
