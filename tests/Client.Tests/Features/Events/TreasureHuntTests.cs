/*
 * Takes a signed-in player through treasure hunts on the local server. One test looks at the fee
 * shown on the road after a competition, the other at what happens when the choice of a game is
 * cancelled. ComeFromCompetition puts a made-up competition into the state while its room is open
 * and then returns to the road, so the level can react to how that competition stands.
 */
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
        // The calls are nested because each reads what the one before has put into the state: the
        // list gives the id of a hunt, and the hunt loaded by it is the one joined.
        TreasureHuntActions.GetTreasureHunts(_ =>
            TreasureHuntActions.GetTreasureHunt(Slice.MiniTreasureHunts!.First(hunt => hunt.single_game_module).id, () =>
                TreasureHuntActions.JoinTreasureHunt(Slice.currentTreasureHunt!.id, null, null)
            )
        );
        Host.Until(() => Scenes.FindFirst<TreasureHuntsLevel>() != null && !OurSceneManager.loadingScene, "the road");
        var level = Scenes.FindFirst<TreasureHuntsLevel>()!;

        ComeFromCompetition(1, "organizing", level);
        // That nothing appears cannot be waited for, so a fixed ten frames pass before the price
        // is found still invisible. The opposite case below can be polled.
        Host.Frames(10);
        Assert.Equal(0, level.costPrice.Color.Alpha);

        ComeFromCompetition(2, "finished", level);
        Host.Until(() => level.costPrice.Color.Alpha > 0, "the fee that is lost");
    }

    [Fact]
    public void Whoever_chooses_no_game_for_a_hunt_is_still_among_the_events()
    {
        OurSceneManager.GoToScene("AllEvents");
        Host.Until(() => Scenes.FindAll<TreasureHuntBox>().Count > 1 && !OurSceneManager.loadingScene, "the hunts");
        // The second one is for several games.
        Host.Click(Scenes.FindAll<TreasureHuntBox>()[1].Object);
        Host.ClickIn("treasure_hunt_choose_game_module", "Game");
        Host.ClickIn("treasure_hunt_confirm_game_module_popup", "Cancel");
        // Leaves time for an unwanted change of scene to happen before the scene is compared.
        Host.Seconds(1);
        Assert.Equal("AllEvents", OurSceneManager.GetActiveScene());
    }

    /// <summary>Until the hunt is known anew.</summary>
    void ComeFromCompetition(long id, string state, TreasureHuntsLevel level)
    {
        OurSceneManager.GoToScene("InCompetition");
        Host.Until(
            () => OurSceneManager.GetActiveScene().StartsWith("InCompetition", StringComparison.Ordinal) && !OurSceneManager.loadingScene,
            "the room"
        );
        // Sent only once the room is open. The level's rapid_competition_id and the user's
        // source_id tie the competition to the current hunt, so level must come from that hunt's
        // road.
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
        // Kept to be compared by reference: the scene alone could be back while the state still
        // holds the old hunt, and the caller would then look at the road too early.
        var known = Slice.currentTreasureHunt;
        OurSceneManager.GetBack();
        Host.Until(
            () =>
                OurSceneManager.GetActiveScene() == "InTreasureHunt" && !OurSceneManager.loadingScene && Slice.currentTreasureHunt != known,
            "the road"
        );
    }
}
