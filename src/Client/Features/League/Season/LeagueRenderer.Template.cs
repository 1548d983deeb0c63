using Quorzel.Interface;

[assembly: Template<Quorzel.LeagueRenderer>("Scenes/League")]

namespace Quorzel;

sealed partial class LeagueRenderer : ITemplate
{
    const float BannerHeight = 248,
        TierSize = 150,
        PlayHeight = 144;

    public static SceneObject Build()
    {
        var (play, status, counter) = (
            new GenericButton("PlayRanked")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.Headline1,
                Term = "season.play",
                Height = PlayHeight,
                Radius = Theme.Radius.Panel,
            },
            new LocalizedText { Term = "zozura.games_start_in" },
            new TimeCounter { termParamTimer = "TIME", withDays = false }
        );
        var ranked = new PlayRankedPopUp { btn = play };
        play.Components.Add(ranked);
        var (banner, searching) = (
            new RoundedImage
            {
                Radius = Theme.Radius.Panel,
                Color = Theme.Reef,
                OutlineColor = Theme.Brass,
                OutlineWidth = 3,
            },
            SearchingForGamePopup.Build()
        );
        var hours = new GenericButton("Hours")
        {
            Surface = new(Theme.Night.WithAlpha(220), Theme.Ivory),
            Radius = Corners.Pill,
            Icon = "timer",
            Term = "season.hours",
            Type = Theme.Body2_Bold,
            Height = 72,
            Clicked = { PlayRankedPopUp.ShowSchedule },
        };
        // Below the title, which stands where reading begins.
        var corner = new Row("Corner", alignment: Alignment.LowerLeft)
        {
            Padding = new(Theme.Space.Inside),
            Children =
            {
                hours,
                new SceneObject("Between") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                new IconButton("Feedback", "feedback")
                {
                    Surface = new(Theme.Night.WithAlpha(220), Theme.Ivory),
                    Clicked = { static () => FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.LeagueFeedback, "") },
                },
            },
        };
        corner.Transform.Fill();
        var renderer = new LeagueRenderer
        {
            bannerObj = banner,
            statusTxt = status,
            counter = counter,
            playRankedBtn = ranked,
            searchingForGamePanel = searching.Get<SearchingForGamePopup>()!,
            rankText = Theme.Display3.Label(Theme.Ivory),
            pointsText = Theme.Body1.Label(Theme.Ivory),
            tierText = Theme.Headline2.Label(Theme.BrassLight),
            tier = new() { KeepsProportions = true, TakesRays = false },
            profile = new(),
            leagueHasEndedObj = PopupPanel.Line("Ended", "season.ended", Theme.Title2, Theme.BrassLight),
            noStatsContainerObj = PopupPanel.Field("NoRank", PopupPanel.Line("Text", "season.no_rank", Theme.Body1, Theme.Ivory)),
            playRankedObj = new Column("Play", Theme.Space.Step)
            {
                ExpandsWidth = true,
                Children =
                {
                    play,
                    new SceneObject("Status") { Components = { Theme.Body2.Label(Theme.Mist), status, counter } },
                    searching,
                },
            },
            comingSoonObj = new NothingHere("leaderboard", "season.none") { Object = { ActiveSelf = false } },
            statsContainerObj = new("Own"),
            parentObj = new("Season"),
        };
        renderer.FillOwn();
        foreach (
            var part in new[]
            {
                new SceneObject("Banner")
                {
                    Components =
                    {
                        banner,
                        new LayoutElement { Height = BannerHeight },
                    },
                    Children = { corner },
                },
                renderer.statsContainerObj,
                renderer.noStatsContainerObj,
                renderer.playRankedObj,
                renderer.leagueHasEndedObj,
                new LeaderboardScope("Scope"),
                LeagueLeaderboardRenderer.Build(),
            }
        )
            renderer.parentObj.Children.Add(part);
        renderer.parentObj.Components.Add(new VerticalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true });
        renderer.parentObj.Components.Add(new LayoutElement { FlexibleHeight = 1 });
        return new("League")
        {
            Components = { new LeagueRouteRenderer(), renderer },
            Children = { new ScreenFrame("Panel") { Content = { renderer.parentObj, renderer.comingSoonObj } } },
        };
    }

    /// <summary>The player's own place; a press tells more.</summary>
    void FillOwn()
    {
        var face = new RoundedImage { Radius = Theme.Radius.Panel };
        Theme.ChosenRow.Cover(face);
        foreach (var label in new[] { rankText, pointsText, tierText })
            label.Wraps = false;
        statsContainerObj.Components.Add(face);
        statsContainerObj.Components.Add(new Button { Target = face });
        statsContainerObj.Components.Add(profile);
        statsContainerObj.Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.InsideWide, Theme.Space.InsideWide, Theme.Space.Step, Theme.Space.Step),
                Spacing = Theme.Space.Inside,
                Alignment = Alignment.MiddleLeft,
            }
        );
        statsContainerObj.Components.Add(new ReadingOrder());
        statsContainerObj.Children.Add(new Artwork("Tier", tier, TierSize));
        statsContainerObj.Children.Add(
            new Column("Texts", alignment: Alignment.MiddleLeft)
            {
                ExpandsWidth = true,
                Grows = true,
                Children = { new Words("Name", tierText, atStart: true), new Words("Points", pointsText, atStart: true) },
            }
        );
        statsContainerObj.Children.Add(new Words("Rank", rankText));
    }
}

sealed class LeagueRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "League",
            ShowInfoBar = false,
            ShowNavbar = false,
            ShowMenuButton = false,
            ShowRadioButton = false,
            ShowSocialButton = false,
        };
}
