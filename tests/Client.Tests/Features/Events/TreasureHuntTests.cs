using Quorzel.Models;
using Quorzel.TreasureHunts;

namespace Quorzel.Client.Tests.Events;

/// <summary>A player of the stand-in server on the road of a hunt.</summary>
public sealed class TreasureHuntTests : PlayerAtHome
{
    static TreasureHuntState Slice => UniduxWrapper.State.GetState<TreasureHuntState>();

    [Fact]
    public void A_fee_is_lost_with_a_competition_that_is_over_and_not_by_leaving_one()
    {
        Host.Frames();
        TreasureHuntActions.GetTreasureHunts(_ =>
            TreasureHuntActions.GetTreasureHunt(Slice.MiniTreasureHunts!.First(hunt => hunt.single_game_module).id, () =>
                TreasureHuntActions.JoinTreasureHunt(Slice.currentTreasureHunt!.id, null, null)
            )
        );
        Host.Until(() => Scenes.FindFirst<TreasureHuntsLevel>() != null && !OurSceneManager.loadingScene, "the road");
        var level = Scenes.FindFirst<TreasureHuntsLevel>()!;

        ComeFromCompetition(1, "organizing", level);
        Host.Frames(10);
        Assert.Equal(0, level.costPrice.Color.Alpha);

        ComeFromCompetition(2, "finished", level);
        Host.Until(() => level.costPrice.Color.Alpha > 0, "the fee that is lost");
    }

    /// <summary>Until the hunt is known anew.</summary>
    void ComeFromCompetition(long id, string state, TreasureHuntsLevel level)
    {
        OurSceneManager.GoToScene("InCompetition");
        Host.Until(
            () => OurSceneManager.GetActiveScene().StartsWith("InCompetition", StringComparison.Ordinal) && !OurSceneManager.loadingScene,
            "the room"
        );
        UniduxWrapper.Dispatch(
            CompetitionReducer.ActionCreator.UpdateCompetition(
                new()
                {
                    id = id,
                    state = state,
                    rapid_competition_id = level.Level.system_competition_options!.rapid_competition_id,
                    competition_users =
                    [
                        new()
                        {
                            user = new MinUser(SignedIn.User!),
                            source = "competition_road",
                            source_id = Slice.currentTreasureHunt!.id,
                        },
                    ],
                }
            )
        );
        var known = Slice.currentTreasureHunt;
        OurSceneManager.GetBack();
        Host.Until(
            () =>
                OurSceneManager.GetActiveScene() == "InTreasureHunt" && !OurSceneManager.loadingScene && Slice.currentTreasureHunt != known,
            "the road"
        );
    }
}
