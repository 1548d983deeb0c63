using Quorzel.Ads.ProgressiveAds;
using Quorzel.Home;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The way into a competition that is offered at any time: by its fee, by adverts, or through its room. Each card that offers one has its own.</summary>
sealed class QuickEntry : ProgressiveAdsPlacement
{
    Competition? competition;

    /// <summary>Where the player decides, such as "quick_competition_room".</summary>
    public required string Source { get; init; }

    /// <summary>An advert was watched, or all are needed anew.</summary>
    public Action? ViewsChanged { get; set; }

    ProgressiveAdsDetails? Adverts => competition is { ads_competition: true } ? competition.progressive_ads_details : null;

    public void Show(Competition offered) => competition = offered;

    public void Enter()
    {
        // On the list that game is open, which may be another than home's.
        var game =
            OurSceneManager.GetActiveScene() == CompetitionActions.ListScreen
                ? UniduxWrapper.State.GetState<CompetitionState>().gameModule
                : HomeHub.GetCurrentGame();
        if (competition is null || string.IsNullOrEmpty(game))
            return;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule(game));
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameName, game);
        if (Adverts is null)
            CompetitionActions.ValidateCompetitionProcess(competition, Source);
        else if (CurrentViewsCounts() >= RewardRequiredViewsCount())
            OnProgressiveAdsReceivedReward();
        else
        {
            CountFor("SystemCompetitionOptions", competition.rapid_competition_id);
            RequestAndShow();
        }
    }

    public override int RewardRequiredViewsCount() => Adverts?.max_views ?? 0;

    public override int CurrentViewsCounts() => Adverts?.current_views ?? 0;

    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount) => Count(updatedViewsCount);

    public override void OnProgressiveAdsReceivedReward()
    {
        RegularGamesActions.JoinCompetitionsMatchmaking(competition!, "ads", Source, null, null, null, null);
        Count(0);
    }

    void Count(int views)
    {
        Adverts!.current_views = views;
        ViewsChanged?.Invoke();
    }
}
