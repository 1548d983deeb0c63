/*
 * Leads the table from a finished round to the next deal, or to the summary when the player is
 * out. OnArenaGameUpdated decides which from the server's word and starts AdvanceToNextRound,
 * which marks the eliminated, sweeps the table, asks for the new deal, waits for it and deals it
 * in. Meanwhile RoundTransitionInProgress is set, and news of the arena is put aside in waiting.
 * Follow opens the table again and takes up that news, which may start the next change at once.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

// From one round to the next at the same table, or out of the arena.
sealed partial class SolitaireArena
{
    const double Patience = 10,
        BannerMoves = 0.35,
        BannerStays = 1.25;

    /// <summary>What the server has said of the arena while the table was being swept.</summary>
    ArenaGame? waiting;

    void OnArenaGameUpdated(ArenaGame game)
    {
        if (RoundTransitionInProgress)
        {
            // Only the latest is kept; it replaces one that is still waiting.
            waiting = game;
            return;
        }
        arenaGame = game;
        UpdateStates(game.players);
        if (ZirovavArena.IsLocalPlayerFinished())
        {
            // Whoever is out already has nothing more to see here.
            if (ignoreScoreUpdates)
                return;
            LocationHelper.SendLocation();
            OnArenaScoresUpdated(game, usePrevScore: true);
            // From now on later news of this arena stops at the check above, so that the end is
            // not played twice.
            ignoreScoreUpdates = true;
            if (game.state == "finished")
                AllowSummary();
            else
                StartRoutine(AdvanceToNextRound(null));
        }
        else if (game.game_id is { } next && next != GameStore.GameID)
        {
            OnArenaScoresUpdated(game, usePrevScore: true);
            StartRoutine(AdvanceToNextRound(next));
        }
    }

    void AllowSummary()
    {
        canShowGameSummary = true;
        GameEventManager.TriggerEvent("change:popups");
    }

    /// <param name="gameID">None if the player is out.</param>
    IEnumerator<Wait> AdvanceToNextRound(long? gameID)
    {
        // True only when the player is out. The finally block then leaves the shield up and the
        // table swept.
        var isDone = false;
        RoundTransitionInProgress = true;
        // Finally, because the routine can also end early, and the shield and the unseen cards
        // must not outlast it.
        try
        {
            shield.SetActive(true);
            GameEventManager.TriggerEvent("change:popups");
            yield return Wait.Seconds(0.2);
            targetScoreText.Transform.ScaleTo(1.12f, 0.2).Ease(Ease.OutSine);
            yield return Wait.Seconds(0.2);
            if (gameID is not null)
                SlideBanner(I18n.T("zirovav.advance"), isIn: true);
            yield return Wait.Seconds(0.45);
            // Run by hand, step by step, so that its pauses become pauses of this routine.
            for (var steps = Eliminate(); steps.MoveNext(); )
                yield return steps.Current;
            CountTarget(0);
            targetScoreText.Transform.ScaleTo(1, 0.2).Ease(Ease.OutSine);
            yield return Wait.Seconds(1.5);
            // Only starts the fall. Its length is waited for further down, after the request, so
            // that the server's answer and the falling cards share the same time.
            var falling = Sweep();
            if (gameID is not { } next)
            {
                ShowBanner(I18n.T("zirovav.eliminated"));
                yield return Wait.Seconds(BannerStays);
                isDone = true;
                AllowSummary();
                yield break;
            }
            var asked = Time.SinceStart;
            Ask(next);
            yield return Wait.Seconds(falling);
            // The id alone is not enough: the stacks must have come too, or there would be nothing
            // to deal.
            while (GameStore.GameID != next || GameStore.Read("hs.stacks") is not JObject { Count: > 0 })
            {
                // It has taken so long that the arena is further on.
                if (waiting is { } later && later.game_id != next)
                    yield break;
                // Asks again after every 10 seconds without the deal.
                if (Time.SinceStart - asked > Patience)
                {
                    asked = Time.SinceStart;
                    Ask(next);
                }
                yield return Wait.NextFrame;
            }
            // The store counts rounds from 0, the renderer from 1: an arena_round of 2 selects 3.
            arenaRoundRenderer.SelectRound((int)GameStore.Read("arena_round", 0) + 1);
            // The banner has stood in the middle since it announced the advance; only its words
            // change here, and it leaves once the cards have landed.
            bannerText.Text = GetCurrentRoundText();
            // The cards glide to their places, unseen.
            yield return Wait.Seconds(1);
            yield return Wait.Seconds(DealIn());
            SlideBanner(bannerText.Text, isIn: false);
            yield return Wait.Seconds(TurnOver());
            GameStore.gameModule?.PlayGameSound(
                SignedIn.Settings is { enable_ramadan_theme: true, enable_ramadan_sounds: true } ? "ramadan_in_hand" : "in_hand",
                false,
                0
            );
        }
        finally
        {
            if (!isDone && !IsDestroyed)
                Follow();
        }
    }

    /// <summary>The table is in use again.</summary>
    void Follow()
    {
        // Must come before OnArenaGameUpdated is called below, which would otherwise only put the
        // game back into waiting.
        RoundTransitionInProgress = false;
        ShowCards();
        shield.SetActive(false);
        banner.Object.SetActive(false);
        if (waiting is { } game)
        {
            // Emptied first, since the call may start another change that needs it for later news.
            waiting = null;
            OnArenaGameUpdated(game);
        }
        OnArenaScoresUpdated(ZirovavArena.ArenaGame ?? arenaGame);
    }

    static void Ask(long game)
    {
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = game });
        GameStore.RequestNextGame(game);
    }

    /// <summary>Marks those who are out, one after the other, before the eyes of whoever has played with them.</summary>
    IEnumerator<Wait> Eliminate()
    {
        // Whoever is finished but not yet marked, from left to right on the screen. The list is
        // fixed here because the loop below adds to the set that the filter reads.
        var gone = players
            .Where(player => player.IsFinished && !previouslyEliminatedPlayers.Contains(player.User.id))
            .OrderBy(player => player.Widget.Transform.Position.X)
            .ToList();
        if (gone.Count > 0)
        {
            // To the rightmost of them, with a second for the row to get there before the marking
            // begins.
            ScrollTo(gone[^1].Widget.Object.Parent!, 250, 0.6);
            yield return Wait.Seconds(1);
        }
        foreach (var player in gone)
        {
            previouslyEliminatedPlayers.Add(player.User.id);
            player.Widget.UpdateStatus(player.User, 0, 0, PlayerStatus.Eliminated, player.User.id == localPlayerId);
            // Without a pause all are marked at once.
            if (GameStore.IAmPlaying())
                yield return Wait.Seconds(0.1);
        }
        // A clean start for those who stay: the scores count down to 0, and the rank of 0 makes
        // the player's own badge show a dash.
        foreach (var player in players.Where(player => !player.IsFinished))
            player.Widget.UpdateStatus(player.User, 0, 0, PlayerStatus.WithinGreenZone, player.User.id == localPlayerId);
        if (players.Find(player => player.User.id == localPlayerId) is { IsFinished: false } me)
            ScrollTo(me.Widget.Object.Parent!, 250, 0.5);
    }

    static string GetCurrentRoundText()
    {
        // The word is fetched without its right-to-left form, because I18n.Ours gets the whole
        // line, number included.
        var (word, round) = (I18n.T("zirovav.round", applyRTL: false), (int)GameStore.Read("arena_round", 0) + 1);
        return I18n.Ours($"{word} {round}");
    }

    void ShowBanner(string text)
    {
        SlideBanner(text, isIn: true);
        // The delay counts from the start: 0.35 seconds to come in, 0.9 to stand, then 0.35 to
        // leave, and it is hidden after 1.6.
        banner.AnchoredMoveXTo(-Aside, BannerMoves).Ease(Ease.InCubic).After(BannerStays).OnComplete(() => banner.Object.SetActive(false));
    }

    void SlideBanner(string text, bool isIn)
    {
        // Stops a movement that is still under way, so that two do not pull at the banner.
        Tweens.Kill(banner);
        banner.Object.SetActive(true);
        bannerText.Text = text;
        // Comes from Aside to the middle and leaves from the middle to the other side, so it
        // crosses the screen in one direction: right to left, or the reverse in a right-to-left
        // language.
        banner.AnchoredPosition = new(isIn ? Aside : 0, 0);
        var way = banner.AnchoredMoveXTo(isIn ? 0 : -Aside, BannerMoves).Ease(isIn ? Ease.OutCubic : Ease.InCubic);
        if (!isIn)
            way.OnComplete(() => banner.Object.SetActive(false));
    }

    /// <summary>Where the banner comes from.</summary>
    static float Aside => (I18n.IsCurrentLangRTL() ? -1 : 1) * Theme.CanvasWidth;
}
