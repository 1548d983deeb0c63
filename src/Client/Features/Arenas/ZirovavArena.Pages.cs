/*
 * Switches between the list, the details and the joined arena, one slide at a time, with a copy of
 * the pressed card above them. TransitionToPage goes through WhenStill, which runs it now or
 * queues it; Enter or EnterList starts the tweens and schedules EndTransition, which hides the old
 * page and runs what waits. That pending call is what PagesInTransition reports, so a slide that
 * did not schedule it would hold nothing back. A wish left in InitialPageDetails is shown without
 * sliding by ShowInitialPage.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;
using Utilities.Patterns;

[assembly: Template<Quorzel.ZirovavArena>("Scenes/Zirovav")]

namespace Quorzel;

// The screen's pages. A card pressed in the list goes along to the next one, and back to its place.
sealed partial class ZirovavArena : Singleton<ZirovavArena>, ITemplate, IStepsBack
{
    /// <summary>
    /// In seconds. ListSlides must not exceed Sliding, or the list would still be moving when
    /// EndTransition lets the next action begin.
    /// </summary>
    const double Sliding = 0.35,
        ListSlides = 0.25,
        BeforeJoined = 0.1,
        BeforeOnboarding = 0.75;

    public enum Page
    {
        ArenaListPage,
        ArenaDetailsPage,
        JoinedArenaPage,
    }

    /// <summary>What has come while pages slide. It is done one after the other, once they stand still.</summary>
    readonly Queue<Action> waiting = [];
    /// <summary>
    /// Already the new page while a slide runs; the old one is in leaving until EndTransition.
    /// </summary>
    Page currentPage;
    ArenaPage? leaving;

    /// <summary>The card above the pages, and the one in the list that it was made of.</summary>
    ArenaListItem? sharedCard,
        originalCard;
    /// <summary>
    /// Where the shared card lay over its original, in the coordinates of sharedContentParent.
    /// </summary>
    Vector2 originalPosition;
    /// <summary>
    /// Keeps WhenEnabled from opening a page before WhenStarted has done so with its fallback to
    /// the list.
    /// </summary>
    bool hasStarted;

    public required ArenaListPage ListPage { get; init; }
    public required ArenaDetailsPage DetailsPage { get; init; }
    public required JoinedArenaPage JoinedPage { get; init; }
    public required SceneObject sharedContentParent { get; init; }

    public bool PagesInTransition => IsCallPending(EndTransition);

    public static SceneObject Build()
    {
        // Built first because the details page is given its component.
        var tooltip = RewardBundleTooltip.Build();
        var (list, details, joined, cards) = (
            ArenaListPage.Build(),
            ArenaDetailsPage.Build(tooltip.Get<RewardBundleTooltip>()!),
            JoinedArenaPage.Build(),
            new Filling("Cards")
        );
        return new("Zirovav")
        {
            Components =
            {
                new ZirovavArena
                {
                    ListPage = list.Get<ArenaListPage>()!,
                    DetailsPage = details.Get<ArenaDetailsPage>()!,
                    JoinedPage = joined.Get<JoinedArenaPage>()!,
                    sharedContentParent = cards,
                },
                new ZirovavRouteRenderer(),
            },
            Children =
            {
                new ScreenFrame("Panel")
                {
                    HasInfoBar = true,
                    Content =
                    {
                        new SceneObject("Pages")
                        {
                            Components =
                            {
                                new RectangleMask { Padding = new(-Theme.Space.ScreenMargin, 0) },
                                new LayoutElement { FlexibleHeight = 1 },
                            },
                            Children = { list, details, joined, cards },
                        },
                    },
                },
                tooltip,
            },
        };
    }

    /// <summary>The same page again shows another arena, if one is given.</summary>
    public void TransitionToPage(Page page, Arena? arena = null, bool refresh = false) =>
        WhenStill(() =>
        {
            // Checked when the action runs, not when it is asked for, as slides queued earlier may
            // have changed the page meanwhile.
            if (page == currentPage)
            {
                if (page == Page.ArenaDetailsPage && arena is not null)
                    DetailsPage.RenderPrizeLevels(arena, RequestToJoinArena);
                return;
            }
            var left = currentPage;
            // Enter and EndTransition read currentPage as the page to come, so it changes before
            // they run.
            currentPage = page;
            leaving = PageAt(left);
            leaving.OnPageExited();
            if (page == Page.ArenaListPage)
                EnterList(refresh);
            else
                Enter(left, arena);
        });

    public void OnArenaListItemClicked(ArenaListItem card)
    {
        // A press during a slide is dropped rather than queued, since TakeAlong would destroy the
        // card that is still moving.
        if (PagesInTransition || currentPage != Page.ArenaListPage)
            return;
        // Done first, so that ShowCard finds this card instead of building one, and EnterList
        // later knows its place in the list.
        TakeAlong(card);
        TransitionToPage(card.arenaDetails.joined ? Page.JoinedArenaPage : Page.ArenaDetailsPage, card.arenaDetails);
    }

    /// <returns>False on the list, from which the way leads out of the screen.</returns>
    public bool UseBackButtonEvent(bool backToList)
    {
        // True swallows the press: while pages slide, it neither steps back nor leaves the screen.
        if (PagesInTransition)
            return true;
        // From the joined page the way leads to the details if the caller does not insist on the
        // list, the player is not finished and the card's arena is not joined; otherwise it leads
        // to a refreshed list.
        if (currentPage == Page.ArenaListPage)
            return false;
        // The list does not know yet what has become of an arena that is played.
        if (currentPage == Page.ArenaDetailsPage)
            TransitionToPage(Page.ArenaListPage, refresh: sharedCard.OrNull()?.arenaDetails is ArenaGame);
        else if (!backToList && !IsLocalPlayerFinished() && sharedCard.OrNull()?.arenaDetails is { joined: false } arena)
            TransitionToPage(Page.ArenaDetailsPage, arena);
        else
            TransitionToPage(Page.ArenaListPage, refresh: true);
        return true;
    }

    public bool StepBack(Action leave) => UseBackButtonEvent(backToList: false);

    /// <summary>The one card that all pages but the list have above them.</summary>
    /// <param name="arena">None for one that is on its way.</param>
    internal ArenaListItem ShowCard(Arena? arena, bool isCompact)
    {
        var card = sharedCard;
        // There is no card yet if the page was opened without a press in the list. One made here
        // has no original to go back to.
        if (card == null)
        {
            card = AddCard();
            if (arena is not null)
                card.Setup(arena, 0, null, showInstantly: true, isCompact);
        }
        else if (arena is not null)
        {
            card.Show(arena);
            card.ToggleCompactView(isCompact, 0);
        }
        // Applies to a new card and a reused one alike.
        if (arena is null)
            card.SetupAsDummy(isCompact);
        return card;
    }

    /// <summary>Whatever the search for other players has come to.</summary>
    internal void StopWaiting() => DetailsPage.StopWaiting();

    protected override void WhenStarted()
    {
        hasStarted = true;
        OpenWhatWasAskedFor(otherwise: (Page.ArenaListPage, -1));
        if (StorageHelper.ES3_Load(StorageHelper.Zirovav_Onboarding_Shown, false))
            return;
        // Saved before the popup is due, so it is scheduled once, even if the screen is left
        // within the 0.75 seconds.
        StorageHelper.ES3_Save(StorageHelper.Zirovav_Onboarding_Shown, true);
        CallLater(
            () =>
            {
                // The screen may have been switched off during the wait.
                if (Object.IsActive)
                    ShowOnboardingPopup();
            },
            BeforeOnboarding
        );
    }

    protected override void WhenEnabled()
    {
        if (hasStarted)
            OpenWhatWasAskedFor(otherwise: null);
    }

    void WhenStill(Action action)
    {
        if (PagesInTransition)
            waiting.Enqueue(action);
        else
            action();
    }

    void OpenWhatWasAskedFor((Page, long)? otherwise)
    {
        // With neither a wish nor a fallback the pattern does not match, so plain re-enabling
        // leaves the page as it is.
        if ((InitialPageDetails ?? otherwise) is not var (page, arena))
            return;
        // Cleared, so that enabling the screen later does not open the same page again.
        InitialPageDetails = null;
        WhenStill(() => ShowInitialPage(page, arena));
    }

    void ShowInitialPage(Page page, long arena)
    {
        PageAt(currentPage).OnPageExited();
        // The shared card belonged to the page before, and its original has to become visible in
        // the list again.
        DropCard();
        currentPage = page;
        // Earlier slides leave pages moved or faded, so the three are put back together, not just
        // the one to be shown.
        foreach (var other in new ArenaPage[] { ListPage, DetailsPage, JoinedPage })
        {
            (other.Transform.AnchoredPosition, other.Fade.Alpha) = (default, 1);
            other.Object.SetActive(other == PageAt(page));
        }
        if (page == Page.ArenaDetailsPage)
            DetailsPage.RenderPrizeLevels(arena, RequestToJoinArena);
        else if (page == Page.JoinedArenaPage)
            JoinedPage.LoadPageContent(arena);
    }

    void ShowThatPlayerLeft()
    {
        // Called through WhenStill, so currentPage is settled here. Marks go first, whichever page
        // is open, because the list may be shown again later without a refresh.
        ListPage.UnmarkAll();
        if (currentPage == Page.ArenaListPage)
            ListPage.Refresh();
        else if (currentPage == Page.JoinedArenaPage)
            TransitionToPage(Page.ArenaListPage, refresh: true);
        else
            DetailsPage.OfferJoining(RequestToJoinArena);
    }

    void Enter(Page left, Arena? arena)
    {
        // The wait before the page slides in is 0 for the details, 0.1 for the joined page from
        // the list and 0.2 from the details. With Sliding added, the transition ends after 0.35,
        // 0.45 or 0.55 seconds.
        var (page, after) = (
            PageAt(currentPage),
            currentPage == Page.ArenaDetailsPage ? 0
            : left == Page.ArenaListPage ? BeforeJoined
            : 2 * BeforeJoined
        );
        if (left == Page.ArenaListPage)
        {
            ListPage.Transform.AnchoredMoveXTo(BesideList, ListSlides).Ease(Ease.OutCubic);
            ListPage.Fade.FadeTo(0, ListSlides).Ease(Ease.OutCubic);
        }
        else
        {
            // Goes at once instead of sliding out, whereas the list stays active until
            // EndTransition hides it.
            leaving!.Object.SetActive(false);
        }
        page.Object.SetActive(true);
        // The details fall back from the given arena to that of the card, then to an empty one. If
        // the joined page has no arena at all, the way back to the list is queued directly:
        // EndTransition is not scheduled yet, so WhenStill would run it at once, in the middle of
        // this slide's setup.
        if (currentPage == Page.ArenaDetailsPage)
            DetailsPage.RenderPrizeLevels(arena ?? sharedCard.OrNull()?.arenaDetails ?? new(), RequestToJoinArena);
        else if (left == Page.ArenaListPage && arena is not null)
            JoinedPage.LoadPageContent(arena.active_arena_id, arena);
        else if (ArenaGame is { } game)
            JoinedPage.LoadPageContent(game);
        else
            waiting.Enqueue(() => TransitionToPage(Page.ArenaListPage, refresh: true));

        page.Fade.Alpha = 0;
        page.Transform.AnchoredPosition = new(0, -ArenaListItem.CompactHeight / 2);
        page.Transform.AnchoredMoveYTo(0, Sliding).Ease(Ease.OutCubic).After(after);
        page.Fade.FadeTo(1, Sliding).Ease(Ease.OutCubic).After(after);
        CallLater(EndTransition, after + Sliding);
    }

    void EnterList(bool refresh)
    {
        leaving!.Transform.AnchoredMoveYTo(-ArenaListItem.CompactHeight / 2, Sliding).Ease(Ease.OutCubic);
        leaving.Fade.FadeTo(0, Sliding).Ease(Ease.OutCubic);
        // BesideList is the page width plus the margin: with 1000 and 20 the list comes in from
        // -1020, or from 1020 in a right-to-left language.
        ListPage.Transform.AnchoredPosition = new(BesideList, 0);
        ListPage.Object.SetActive(true);
        if (refresh)
            ListPage.Refresh();
        ListPage.Transform.AnchoredMoveXTo(0, ListSlides).Ease(Ease.OutCubic);
        ListPage.Fade.FadeTo(1, ListSlides).Ease(Ease.OutCubic);
        // A card taken from the list travels back to its place; one that ShowCard made has none
        // and fades out.
        if (sharedCard != null && originalCard != null)
        {
            sharedCard.SetButtonInteractable(false);
            sharedCard.ToggleCompactView(false, 0);
            sharedCard.Transform.AnchoredMoveTo(originalPosition, Sliding).Ease(Ease.OutCubic);
        }
        else
        {
            sharedCard.OrNull()?.FadeOut(Sliding);
        }
        CallLater(EndTransition, Sliding);
    }

    void EndTransition()
    {
        leaving.OrNull()?.Object.SetActive(false);
        leaving = null;
        // The travelling card now lies over its original, so it can be swapped for it unseen.
        if (currentPage == Page.ArenaListPage)
            DropCard();
        // Stops as soon as an action starts a slide; the rest wait for the EndTransition of that
        // one. With a page change and a refresh queued, the refresh runs after the page has
        // arrived.
        while (!PagesInTransition && waiting.TryDequeue(out var next))
            next();
    }

    /// <summary>Where the list goes: to where reading begins.</summary>
    float BesideList => (I18n.IsCurrentLangRTL() ? 1 : -1) * (ListPage.Transform.Size.X + Theme.Space.ScreenMargin);

    void TakeAlong(ArenaListItem card)
    {
        DropCard();
        originalCard = card;
        sharedCard = AddCard();
        sharedCard.Setup(card.arenaDetails, 0, null, showInstantly: true, compactView: false);
        // The order matters: the world position lays the copy over the original, then its anchored
        // position is noted for the way back, and after that it may move.
        sharedCard.Transform.Position = card.Transform.Position;
        originalPosition = sharedCard.Transform.AnchoredPosition;
        sharedCard.Transform.AnchoredMoveTo(default, Sliding).Ease(Ease.OutCubic);
        // Made invisible, not removed, so its place in the list remains; DropCard shows it again.
        card.SetAlpha(0);
    }

    ArenaListItem AddCard()
    {
        var card = ArenaListItem.Build();
        sharedContentParent.Children.Add(card);
        return sharedCard = card.Get<ArenaListItem>()!;
    }

    void DropCard()
    {
        // Either card may be unset or gone by now, hence OrNull. Both fields are cleared together,
        // as EnterList sends a card back to originalPosition when both are there.
        sharedCard.OrNull()?.Object.DestroyNow();
        originalCard.OrNull()?.SetAlpha(1);
        sharedCard = originalCard = null;
    }

    ArenaPage PageAt(Page page) =>
        page switch
        {
            Page.ArenaListPage => ListPage,
            Page.ArenaDetailsPage => DetailsPage,
            _ => JoinedPage,
        };
}
