using Newtonsoft.Json.Linq;
using Quorzel.Ads.ProgressiveAds;
using Quorzel.Models;

namespace Quorzel.TreasureHunts;

// The way to the competition of the player's level.
sealed partial class InTreasureHunt
{
    /// <summary>What competitions tell of where their players come from.</summary>
    const string Source = "competition_road";

    void PressJoin()
    {
        if (
            isMoving
            || currentTreasureHunt is not { running: true } hunt
            || currentTreasureHuntUser is { finished: true } or { should_claim_prize: true }
        )
            return;
        if (currentTreasureHuntUser is null)
        {
            // Whoever still has no record then is not asked again.
            TreasureHuntActions.JoinTreasureHunt(hunt.id, null, () =>
            {
                if (this == null)
                    return;
                Render();
                if (currentTreasureHuntUser is not null)
                    GoToLevel();
            });
            return;
        }
        GoToLevel();
    }

    void GoToLevel() => Road.MoveTo(selectedLevel, glides: true, () =>
        {
            if (currentTreasureHuntUser is not { } user || Reached is not { Level.system_competition_options: { } competition })
                return;
            if (user.competition_id is > 0 and { } joined)
                OurSceneManager.GoToScene("InCompetition", () => CompetitionActions.GetCompetition(joined));
            else if (competition.ads_competition == true)
                Adverts.Watch(competition);
            else if (competition.rapid_competition == true)
                CompetitionActions.JoinCompetition(competition, Source, currentTreasureHunt!.id, PlaySound);
            else
                CompetitionActions.RequestSuggestCompetition(competition.rapid_competition_id, id =>
                {
                    competition.id = id;
                    CompetitionActions.JoinCompetition(competition, Source, currentTreasureHunt!.id, () =>
                    {
                        PlaySound();
                        OurSceneManager.GoToScene("InCompetition", () => CompetitionActions.GetCompetition(id));
                        QuorzelHandlers.VarduneLog(new CompetitionEvent(Source, competition));
                    });
                });
        });

    static void PlaySound() => SoundManager.PlaySound("GameEvent/play_level");
}

/// <summary>Pays for a level by adverts, and joins after the last one.</summary>
sealed class AdvertsForLevel : ProgressiveAds
{
    Competition? competition;

    /// <summary>One more has been watched.</summary>
    public Action? Changed { get; set; }

    public override int RewardRequiredViewsCount() => competition?.progressive_ads_details?.max_views ?? 0;

    public override int CurrentViewsCounts() => competition?.progressive_ads_details?.current_views ?? 0;

    public void Watch(Competition wanted)
    {
        competition = wanted;
        if (CurrentViewsCounts() >= RewardRequiredViewsCount())
            OnProgressiveAdsReceivedReward();
        else
            RequestAndShowProgressiveAd(
                showLoadingPopup: true,
                Json.Write(
                    new JObject
                    {
                        ["module_type"] = "SystemCompetitionOptions",
                        ["module_id"] = wanted.rapid_competition_id,
                        ["ad_uid"] = Guid.NewGuid().ToString(),
                    }
                )
            );
    }

    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount)
    {
        competition?.progressive_ads_details?.current_views = updatedViewsCount;
        Changed?.Invoke();
    }

    /// <summary>The queue knows the level by its competition.</summary>
    public override void OnProgressiveAdsReceivedReward()
    {
        if (competition is not { } paid)
            return;
        RegularGamesActions.JoinCompetitionsMatchmaking(paid, "ads", "quick_competition_carousel", null, null, null, null);
        OnProgressiveAdsViewsProgress(0);
    }
}
