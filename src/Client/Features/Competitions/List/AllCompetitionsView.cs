using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.AllCompetitionsView>("Competitions/AllCompetitionsView")]

namespace Quorzel;

/// <summary>Beyond the game whose competitions are listed: the player's own of all games, and the other games.</summary>
sealed class AllCompetitionsView : Component, ITemplate
{
    const string Id = "all_competitions_view";

    string? game;

    public static void Show() =>
        PopupsScheduler.Show(
            new BasePopup(Id)
            {
                TemplatePath = "Competitions/AllCompetitionsView",
                CloseButton = false,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
            }
        );

    public static SceneObject Build()
    {
        var (games, mine) = (
            new SceneObject("Games") { Components = { new LayoutElement { FlexibleHeight = 1 } }, Children = { AllGamesList.Build() } },
            MyCompetitionsList.Build()
        );
        return new PopupSheet("AllCompetitions")
        {
            Components = { new AllCompetitionsView() },
            Frame =
            {
                Title = "competitions.all_games",
                Back = { Close },
                Content =
                {
                    new TabBar(
                        "Tabs",
                        new("Games", games) { Term = "competitions.all_games.games" },
                        new("Mine", mine) { Term = "competitions.tabs.mine" }
                    ),
                    games,
                    mine,
                },
            },
        };
    }

    /// <summary>Another game was chosen.</summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().gameModule,
            chosen =>
            {
                if (game is not null && game != chosen)
                    Close();
                game = chosen;
            }
        );

    static void Close() => PopupsScheduler.Dismiss(Id);
}

/// <summary>The player's own competitions, of all games.</summary>
sealed class MyCompetitionsList : Component
{
    public required ItemList<Competition, CompetitionBox> Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = CompetitionsList.Cards(CompetitionPage.MineEverywhere);
        return new ListView("MyCompetitionsContent", rows)
        {
            Empty = new NothingHere("trophy", "competitions.none_of_mine"),
            Components = { new MyCompetitionsList { Rows = rows } },
        };
    }

    protected override void WhenEnabled()
    {
        var state = Object.Get<ListState>()!;
        state.IsLoading = true;
        CompetitionActions.GetMyCompetitions(onFailure: () => Rows.Data.Reset([]));
        UniduxWrapper.Follow(
            this,
            all => all.GetState<CompetitionState>().MyCompetitions,
            competitions =>
            {
                if (competitions is not null)
                    Rows.Data.Update(competitions, CompetitionPages.Identify);
            }
        );
    }
}
