/*
 * Shows the prizes of one arena with a button that joins it, or leads back to the lobby if the
 * player has already joined. Given an id, the page clears itself, loads the arena through
 * ArenaPage and then draws it; given an arena, it draws at once. Everything drawn belongs to the
 * arena in shown, and Clear must run before another one is drawn.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>One arena, with a chest for each rank, before the player enters it.</summary>
sealed class ArenaDetailsPage : ArenaPage
{
    const double BetweenLevels = 0.15,
        AnswerTakes = 5;

    /// <summary>
    /// Null while nothing is drawn, also during a load; OfferJoining relies on this to know whether
    /// there is an arena to offer.
    /// </summary>
    Arena? shown;

    public required SceneObject prizeLevels { get; init; }
    public required ScrollView scrollView { get; init; }
    public required SceneObject buttonArea { get; init; }
    public required GenericButton button { get; init; }
    public required LocalizedText buttonText { get; init; }
    public required SceneObject Note { get; init; }
    public required RewardBundleTooltip prizesTooltip { get; init; }

    /// <param name="tooltip">Lies above all pages.</param>
    public static SceneObject Build(RewardBundleTooltip tooltip)
    {
        var (levels, join) = (
            new ScrollingColumn("Prizes"),
            new GenericButton("Join")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.Headline1,
                Radius = Theme.Radius.Panel,
                Height = 144,
                Term = "zirovav.join",
            }
        );
        var note = PopupPanel.Line("Note", "zirovav.fee_returns", Theme.Body2, Theme.Mist);
        var area = new Column("ButtonArea", Theme.Space.BetweenTargets) { ExpandsWidth = true, Children = { join, note } };
        // The levels are added to the scrolling column's first child, not to the column itself, so
        // clearing them leaves the scroll view intact.
        var page = new ArenaDetailsPage
        {
            prizeLevels = levels.Children[0],
            scrollView = levels.Object.Get<ScrollView>()!,
            buttonArea = area,
            button = join,
            buttonText = join.Object.GetInChildren<LocalizedText>(includeInactive: true)!,
            Note = note,
            prizesTooltip = tooltip,
        };
        return page.Frame("ArenaDetailsPage", levels, area);
    }

    /// <summary>Loads the arena first. One that the player is in shows itself on its own page.</summary>
    public void RenderPrizeLevels(long arenaId, Action<Arena> onJoinButtonClicked)
    {
        Clear();
        ZirovavArena.Instance?.ShowCard(null, isCompact: true);
        Load(arenaId, game =>
            {
                // The stored arena is updated before the move, so the joined page opens with what
                // was just loaded.
                if (ZirovavArena.IsIn(game))
                {
                    ZirovavArena.UpdateActiveArenaGame(game);
                    ZirovavArena.GoToJoinedArena();
                }
                else
                {
                    RenderPrizeLevels(game, onJoinButtonClicked, BetweenLevels);
                }
            })
            .Forget();
    }

    public void RenderPrizeLevels(Arena arena, Action<Arena> onJoinButtonClicked, double after = 0)
    {
        // Has to come before shown is set, since Clear resets it to null.
        Clear();
        shown = arena;
        ZirovavArena.Instance?.ShowCard(arena, isCompact: true).SetOnClickAction(OnArenaClicked);
        scrollView.VerticalPosition = 1;
        foreach (var category in arena.arena_reward_bundles_categories ?? [])
        {
            var level = ArenaPrizeLevel.Build(category, OnPrizeClicked);
            prizeLevels.Children.Add(level);
            level.Get<ArenaPrizeLevel>()!.Enter(after);
        }
        button.Surface = arena.joined ? Theme.Buttons.Yellow : Theme.Buttons.Play;
        buttonText.Term = arena.joined ? "zirovav.back_to_lobby" : "zirovav.join";
        Note.SetActive(!arena.joined);
        // Looks at joined when tapped, not when drawn, so the action follows the arena's present
        // state.
        button.Component.OnClick(() =>
        {
            if (arena.joined)
                ZirovavArena.Instance?.TransitionToPage(ZirovavArena.Page.JoinedArenaPage);
            else
                onJoinButtonClicked(arena);
        });
        buttonArea.SetActive(true);
    }

    /// <summary>The player is in no arena any more, and may join this one.</summary>
    public void OfferJoining(Action<Arena> onJoinButtonClicked)
    {
        // Covers both cases in which there is nothing to change: no arena is drawn, or the one
        // drawn already offers joining.
        if (shown is not { joined: true } arena)
            return;
        // Changes the drawn arena itself; drawing it again then swaps the button's look and text
        // and brings back the note about the fee.
        arena.joined = false;
        RenderPrizeLevels(arena, onJoinButtonClicked);
    }

    /// <summary>Nothing more is asked for until the server has told what comes of it, or for a while.</summary>
    public void WaitForAnswer()
    {
        button.Object.GetOrAdd<BusyDots>().IsBusy = true;
        // Drops an earlier timeout, so each call waits the full time. Called at 0 and again at 3
        // seconds, the dots end at 8 and not at 5.
        CancelCalls(StopWaiting);
        CallLater(StopWaiting, AnswerTakes);
    }

    /// <summary>
    /// May run more than once for one wait, by an answer and by the timeout; the second time
    /// changes nothing.
    /// </summary>
    public void StopWaiting() => button.Object.GetOrAdd<BusyDots>().IsBusy = false;

    /// <summary>
    /// The tooltip lies outside this page, so it would stay on screen if it were not hidden here.
    /// </summary>
    protected override void WhenDisabled() => prizesTooltip.Object.SetActive(false);

    /// <summary>
    /// Leaves the page without levels and button until an arena is drawn, so nobody can join the
    /// previous one during a load. It also ends a wait that belonged to that arena.
    /// </summary>
    void Clear()
    {
        shown = null;
        prizeLevels.DestroyChildrenNow();
        buttonArea.SetActive(false);
        StopWaiting();
    }

    void OnPrizeClicked(ArenaPrizeGridItem cell) => prizesTooltip.Show(cell.prizeBundle, cell.Top);

    /// <summary>
    /// Only the card of a joined arena leads anywhere; a tap on any other does nothing.
    /// </summary>
    static void OnArenaClicked(ArenaListItem card)
    {
        if (card.arenaDetails.joined)
            ZirovavArena.Instance?.TransitionToPage(ZirovavArena.Page.JoinedArenaPage, card.arenaDetails);
    }
}
