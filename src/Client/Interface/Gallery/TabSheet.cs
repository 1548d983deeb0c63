using Quorzel.Core.DynamicTabController;

[assembly: Template<Quorzel.Interface.TabSheet>("Gallery/Tabs")]

namespace Quorzel.Interface;

sealed class TabSheet : ITemplate
{
    static readonly string[] terms = ["sidepanel.home", "sidepanel.store", "sidepanel.clubs", "sidepanel.allgames", "support", "whats_new"];

    public static SceneObject Build()
    {
        SceneObject first = Panel("sidepanel.home"),
            second = Panel("sidepanel.store"),
            third = Panel("sidepanel.clubs");
        return Gallery.Sheet(
            "Tabs",
            new TabBar(
                "Bar",
                new Tab("Home", first) { Term = "sidepanel.home" },
                new Tab("Store", second) { Term = "sidepanel.store" },
                new Tab("Clubs", third) { Term = "sidepanel.clubs" }
            ),
            first,
            second,
            third,
            Made(3, new() { Options = DynamicTabOptions.ZeroHorizontalPadding }),
            Made(4, new() { Options = DynamicTabOptions.ZeroHorizontalPadding | DynamicTabOptions.DockedStyle }),
            Made(3, new() { Options = DynamicTabOptions.ZeroHorizontalPadding | DynamicTabOptions.NewDesign }),
            Made(6, new() { Scrollable = true, Options = DynamicTabOptions.ZeroHorizontalPadding }),
            new PageSlider("Pages", 200, Panel("sidepanel.home"), Panel("sidepanel.store"), Panel("sidepanel.clubs")),
            new Swiper(
                "Swiper",
                360,
                240,
                Panel("sidepanel.home"),
                Panel("sidepanel.store"),
                Panel("sidepanel.clubs"),
                Panel("support"),
                Panel("whats_new")
            )
        );
    }

    static SceneObject Made(int count, DynamicTabControllerOptions options) =>
        new Column("Made")
        {
            ExpandsWidth = true,
            Components =
            {
                new MadeTabs { Count = count, Options = options },
            },
        };

    static SceneObject Panel(string term) =>
        new Column(term)
        {
            Padding = new(Theme.Space.Inside),
            Group = { ExpandsWidth = true, ExpandsHeight = true },
            Components = { Theme.Panel.Image(Theme.Radius.Panel) },
            Children = { new Words("Text", Theme.Title1, Theme.Ivory, wraps: true) { Term = term } },
        };

    /// <summary>Bars that code makes from descriptions.</summary>
    sealed class MadeTabs : Component
    {
        public int Count { get; init; }
        public DynamicTabControllerOptions Options { get; init; }

        protected override void WhenCreated() =>
            DynamicTabController.CreateTabController(
                Object,
                [.. terms.Take(Count).Select(term => new TabInformation { tabKey = term, title = I18n.TFixer(term) })],
                Options with
                {
                    Options = Options.Options | DynamicTabOptions.HandleContentManually,
                }
            );
    }
}
