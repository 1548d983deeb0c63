/*
 * Climbs an event level by level at real tables, and checks wins, hearts, prizes and the moments
 * when the screen accepts a click. `Enter` opens the event, and `PlayLevel` waits for the screen
 * to settle before it hands over to the inherited `Play`, which decides the game and returns to
 * the event. The outcome is then read from the screen and from the signed-in user's tokens.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Events;

/// <summary>A player climbs an event of the stand-in server at real tables.</summary>
public sealed class EventRoadTests : EventGames
{
    /// <summary>
    /// Looked up at each use, because every trip to the table leaves this scene and comes back to
    /// it.
    /// </summary>
    static InEventRenderer Screen => InEventRenderer.Instance!;

    static string Hearts => Screen.gameEventLivesStatus.liveCountText.Text;

    static string Wins => Screen.gameEventWinStatus.winText.Text;

    void Enter()
    {
        Host.Frames();
        OurSceneManager.GoToScene("AllEvents");
        Host.Until(() => Scenes.FindFirst<GameEventBox>() != null, "the events");
        Host.Click("GameEvent");
        Host.Until(() => Scenes.Find("Play") is { IsActive: true }, "the first level");
    }

    /// <summary>
    /// While an outcome is shown or the road moves, the wait holds the click back. A test that
    /// wants to click during that time calls `Play` directly.
    /// </summary>
    void PlayLevel(bool isWon, bool isCut = false)
    {
        Host.Until(() => Screen.CanClickButton && !Screen.Levels.Road.IsMoving, "the way to the next level");
        Play(isWon, isCut: isCut);
    }

    [Fact]
    public void Levels_are_won_prizes_taken_once_and_hearts_lost_and_renewed()
    {
        Enter();
        PlayLevel(isWon: true);
        Host.Until(() => Wins == "1" && Screen.Levels.CurrentLevel == 2, "the second level");

        PlayLevel(isWon: true);
        Host.Until(() => Screen.Prizes.CanClaimPrize, "the prize");
        // Read once the prize can be claimed but before it is, so the 200 tokens show as a
        // difference.
        var tokens = SignedIn.User!.game_tokens;
        Host.Click("Claim");
        Host.UntilSame(
            () => (tokens + 200, 3),
            () => (SignedIn.User!.game_tokens, Screen.Levels.CurrentLevel),
            "the prize and the third level"
        );

        // Three hearts go one by one: the texts expected after the games are 2, 1 and 0.
        for (var left = 2; left >= 0; left--)
        {
            PlayLevel(isWon: false);
            Host.Until(() => Hearts == $"{left}", "a broken heart");
        }
        Host.Until(() => PopupsScheduler.ContainsPopup("game_event.cut_tokens"), "the offer of new hearts");
        // Read again, as the prize has changed the balance; new hearts cost 300 of it.
        tokens = SignedIn.User!.game_tokens;
        Host.Click("PrimaryButton");
        Host.Until(() => Hearts == "3" && SignedIn.User!.game_tokens == tokens - 300, "new hearts");
        // Losing all hearts and buying new ones leaves the two wins as they were.
        Assert.Equal("2", Wins);
    }

    [Fact]
    public void Adverts_make_a_won_prize_a_better_one_that_is_taken_as_one()
    {
        Enter();
        PlayLevel(isWon: true);
        PlayLevel(isWon: true);
        Host.Until(() => Screen.Prizes.CanClaimPrize, "the prize");
        var tokens = SignedIn.User!.game_tokens;
        Host.Click("WatchForMore");
        Host.Until(
            () => Screen.Prizes.Bundles.GetAllInChildren<TextLabel>().Any(label => label.Text == "500 tokens"),
            "the better prize",
            20
        );
        Host.Click("CustomCloseButton");
        Host.Click("Claim");
        // The better prize replaces the first: 500 tokens arrive in all, not 200 and 500.
        Host.UntilSame(
            () => (tokens + 500, 3),
            () => (SignedIn.User!.game_tokens, Screen.Levels.CurrentLevel),
            "the prize and the third level"
        );
        // A level already passed opens its prize again, and must show what was really given.
        Host.Click("Level2");
        Host.Until(() => Screen.Prizes.Panel.IsOpen, "what the level gave");
        Assert.Contains(Screen.Prizes.Bundles.GetAllInChildren<TextLabel>(), label => label.Text == "500 tokens");
    }

    [Fact]
    public void Whoever_presses_play_while_a_win_is_still_shown_plays_right_after_it()
    {
        Enter();
        PlayLevel(isWon: true);
        // The screen must be seen refusing clicks first, or the click below would not fall into
        // the time the win is shown.
        Host.Until(() => !Screen.CanClickButton, "what the win changes");
        Play(isWon: true);
        Host.Until(() => Screen.Prizes.CanClaimPrize, "the prize of the second level");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_outcome_is_shown_once_and_none_to_who_only_looks_elsewhere(bool isNetworkBad)
    {
        Enter();
        // `Times` is as high as it goes, so every answer is late and not just the first.
        if (isNetworkBad)
            Server.Control.Plan(new("game_events") { Late = TimeSpan.FromSeconds(0.6), Times = int.MaxValue });
        // On the bad network the socket is also cut as the game ends, so the outcome has to
        // survive both.
        PlayLevel(isWon: true, isNetworkBad);
        Host.Until(() => Wins == "1" && Screen.Levels.CurrentLevel == 2 && Screen.CanClickButton, "the second level");
        PlayLevel(isWon: false, isNetworkBad);
        Host.Until(() => Hearts == "2" && Screen.CanClickButton, "a broken heart");

        OurSceneManager.GoToScene("Settings");
        Host.Until(() => OurSceneManager.GetActiveScene() == "Settings" && !OurSceneManager.loadingScene, "another screen");
        // Kept to tell when a fresh answer has replaced the event in the state.
        var known = UniduxWrapper.State.GetState<GameEventState>().currentEvent;
        OurSceneManager.GetBack();
        Host.Until(() => OurSceneManager.GetActiveScene() == "InEvent" && !OurSceneManager.loadingScene, "the event");
        // Either sign ends the wait: a locked button, which would mean an outcome is being shown
        // again, or a new event in the state. Asserting at once could pass before the answer had
        // come.
        Host.Until(() => !Screen.CanClickButton || UniduxWrapper.State.GetState<GameEventState>().currentEvent != known, "the answer");
        Host.Seconds(0.5);
        Assert.True(Screen.CanClickButton);
        Assert.Equal(("1", "2", 2), (Wins, Hearts, Screen.Levels.CurrentLevel));
    }
}
