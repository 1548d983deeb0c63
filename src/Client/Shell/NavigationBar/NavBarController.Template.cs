using System.Numerics;
using Quorzel.Interface;
using Quorzel.Skia;
using SkiaSharp;

[assembly: Template<Quorzel.NavBarController>("Shell/NavigationBar")]

namespace Quorzel;

public sealed partial class NavBarController : ITemplate
{
    const float Height = ScreenFrame.NavigationBar,
        TabWidth = Theme.CanvasWidth / 5,
        IconSize = 144,
        IconsFrom = 80,
        LabelAt = -24,
        CountAt = 76,
        CountSize = 52,
        CountAside = 44;

    static readonly Vector2 pivot = new(0.5f, IconsFrom / Height);

    public static SceneObject Build()
    {
        NavBarTab[] tabs =
        [
            Tab("Store", "store", "navigation_store"),
            Tab("AllGames", "games", "navigation_games"),
            Tab("Home", "home", "navigation_home"),
            Tab("Clubs", "clubs", "navigation_clubs"),
            Tab("AllEvents", "events", "navigation_events"),
        ];
        var row = new HorizontalGroup
        {
            IsReversed = I18n.IsCurrentLangRTL(),
            Alignment = Alignment.UpperCenter,
            ControlsWidth = false,
            ControlsHeight = false,
        };
        var container = new SceneObject("Bar")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, ShownAt / Height),
                AnchoredPosition = new(0, HiddenAt),
                SizeDelta = new(0, Height),
            },
            Components =
            {
                new Image { Color = Theme.Night },
                row,
            },
        };
        var tip = new Hint("AllGamesTip", TooltipDir.TooltipTop) { Term = "all_games_tip" };
        var bar = new NavBarController
        {
            genericToolTip = tip.Component,
            container = container,
            canvas = new Canvas { SortingLayer = SortingLayer.SideBar },
            tabs = tabs,
        };
        foreach (var tab in tabs)
        {
            var button = Button(tab, bar);
            if (tab.Screen == "AllGames")
                button.Children.Add(tip);
            container.Children.Add(button);
        }
        container.Children.Add(Hairline());
        var place = new SceneObject("NavigationBar")
        {
            Layer = SceneObject.InterfaceLayer,
            Components = { bar.canvas, UprightCanvas.Scaler(), bar },
            Children = { container },
        };
        bar.counts = Entries.Enter<TabCount>(place, bar.ShowCounts);
        return place;
    }

    static NavBarTab Tab(string screen, string icon, string sound) =>
        new()
        {
            Screen = screen,
            Sound = sound,
            Icon = new LottieAnimation
            {
                lottieFile = Resources.Load<TextFile>("Animations/Tabs/" + icon),
                resWidth = (int)IconSize,
                resHeight = (int)IconSize,
            },
            Label = Theme.Caption2.Label(Theme.IdleTab),
            Count = new TypeStyle(Theme.Caption2.Size, Bold: true).Label(Theme.Ivory),
        };

    static SceneObject Button(NavBarTab tab, NavBarController bar) =>
        new(tab.Screen)
        {
            Transform = { Size = new(TabWidth, Height), Pivot = pivot },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Clicked = { () => bar.CallScreenByName(tab.Screen) } },
                tab,
            },
            Children =
            {
                Part("Icon", new(0, 40), new(IconSize), new Image { TakesRays = false }, tab.Icon),
                Part(
                    "Label",
                    new(0, LabelAt),
                    new(TabWidth, 56),
                    tab.Label,
                    new LocalizedText { Term = "sidepanel." + tab.Screen.ToLowerInvariant() }
                ),
                Count(tab),
            },
        };

    static SceneObject Count(NavBarTab tab)
    {
        var aside = I18n.IsCurrentLangRTL() ? -CountAside : CountAside;
        var count = Part(
            "Count",
            new(aside, CountAt),
            new(CountSize),
            new RoundedImage
            {
                Color = Theme.Buttons.Red.Top,
                Radius = Corners.Pill,
                OutlineColor = Theme.Night,
                OutlineWidth = 4,
                TakesRays = false,
            }
        );
        count.ActiveSelf = false;
        count.Children.Add(new SceneObject("Number") { Transform = { Size = new(CountSize) }, Components = { tab.Count } });
        return count;
    }

    /// <summary>Placed as the icons are that move: from the tab's pivot.</summary>
    static SceneObject Part(string name, Vector2 place, Vector2 size, params Component[] components)
    {
        var part = new SceneObject(name)
        {
            Transform =
            {
                AnchorMin = pivot,
                AnchorMax = pivot,
                AnchoredPosition = place,
                Size = size,
            },
        };
        foreach (var component in components)
            part.Components.Add(component);
        return part;
    }

    static SceneObject Hairline() =>
        new("Hairline")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                SizeDelta = new(0, Theme.Hairline),
            },
            Components =
            {
                new Image { Color = Theme.Line, TakesRays = false },
                new LayoutElement { IgnoresLayout = true },
            },
        };
}
