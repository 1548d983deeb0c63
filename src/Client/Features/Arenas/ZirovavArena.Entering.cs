/*
 * Leads to the arena screen's pages from elsewhere and lets the player join an arena. The static
 * ways first ask Shown: with the screen in front they work on it in place, otherwise Open leaves
 * the wish in InitialPageDetails and changes the scene, and the starting screen picks it up.
 * Joining goes from the confirmation popup through Join to the server.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Ways to its pages, and the popups on them.
sealed partial class ZirovavArena
{
    long wantedDetails;

    [ReturnsAlive]
    static ZirovavArena? Shown => OurSceneManager.IsActive(Screen) ? Instance : null;

    /// <summary>Shows the arena that the player is in.</summary>
    public static void GoToJoinedArena()
    {
        if (Shown is { } screen)
        {
            // No arena is passed: the page is filled from ArenaGame, and if it is already showing,
            // nothing is loaded again.
            screen.TransitionToPage(Page.JoinedArenaPage);
            LocationHelper.SendLocation();
        }
        else
        {
            Open(Page.JoinedArenaPage, ArenaGame?.id ?? -1);
        }
    }

    /// <param name="id">Of an arena that is offered, or that is played.</param>
    public static void GoToArenaDetails(long id)
    {
        if (Shown is { } screen)
            screen.ShowDetails(id);
        else
            Open(Page.ArenaDetailsPage, id);
    }

    /// <summary>From the end of a round back to the arena that it belonged to.</summary>
    public static void GoBackToArena(long id)
    {
        ArenaGame?.joined = false;
        // The id matters just for a screen still to be opened; an open one shows ArenaGame, or
        // stays as it is without one.
        if (Shown is not { } screen)
            Open(Page.JoinedArenaPage, id);
        else if (ArenaGame is { } game)
            screen.TransitionToPage(Page.JoinedArenaPage, game);
    }

    public static void ShowOnboardingPopup() =>
        PopupsScheduler.Show(
            new BasePopup(ZirovavOnboarding.PopupName)
            {
                TemplatePath = "Zirovav/Prefabs/ZirovavOnboarding",
                BlurBackground = true,
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.None),
            }
        );

    /// <summary>Only the arena that was asked for last is shown.</summary>
    void ShowDetails(long id)
    {
        // After asking for 7 and then for 9, a late answer for 7 finds 9 here and is dropped.
        wantedDetails = id;
        Ask().Forget();

        async Task Ask()
        {
            var arena = await Zirovav.Actions.RetrieveArenaDetails(id);
            if (this == null || arena is null || wantedDetails != id)
                return;
            if (!IsIn(arena))
            {
                TransitionToPage(Page.ArenaDetailsPage, arena);
                return;
            }
            // Must precede GoToJoinedArena, whose page is filled from ArenaGame.
            UpdateActiveArenaGame(arena);
            GoToJoinedArena();
        }
    }

    void RequestToJoinArena(Arena arena) =>
        PopupsScheduler.Show(
            new BasePopup<ArenaJoinConfirmationPopupParameters>(ArenaJoinConfirmationPopup.PopupName)
            {
                TemplatePath = "Zirovav/Prefabs/ArenaJoinConfirmationPopup",
                Parameters = new()
                {
                    EntryFeeAmount = arena.entry_fee,
                    SeatCount = arena.num_players,
                    Rounds = arena.num_rounds,
                    Action = () => Join(arena),
                },
            }
        );

    void Join(Arena arena)
    {
        // Checked before the request, so too few tokens lead to a popup and nothing is sent.
        if (!UserHelper.HasSufficientTokens(arena.entry_fee))
        {
            CommonPopupsHelper.ShowNotEnoughTokensPopup("JoinArena", arena.entry_fee);
            return;
        }
        DetailsPage.WaitForAnswer();
        Zirovav.Actions.JoinArena(arena.id, GameModuleName);
    }

    static void Open(Page page, long arena)
    {
        // Set before the scene changes, because the screen reads and clears it on starting.
        InitialPageDetails = (page, arena);
        OurSceneManager.GoToScene(Screen, LocationHelper.SendLocation);
    }
}
