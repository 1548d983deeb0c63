/*
 * Runs the introduction, from the check whether it was seen to the way out into the list of games.
 * ShowOnce marks it as seen and queues the popup, and WhenStarted connects buttons and pager once
 * the popup exists. Each turn of a page goes through ResetToggles, which keeps words and buttons
 * in step with the pager. Skip and play both leave through GoToAllGame.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Three pictures that introduce a new player to the house.</summary>
public sealed partial class AppOnBoarding02 : GenericPopupRenderer
{
    const string Id = "app_onboarding";

    static readonly string[] slides = ["first", "second", "third"];

    public required QuorzelGenericButton nextButton { get; init; }
    public required QuorzelGenericButton skipButton { get; init; }
    public required QuorzelGenericButton playNowButton { get; init; }
    public required PagedScrollView pager { get; init; }
    public required LocalizedText title { get; init; }
    public required LocalizedText message { get; init; }

    public static void ShowOnce()
    {
        if (!StorageHelper.IsKeyEmpty(StorageHelper.FirstStepsSeen))
            return;
        // Written before the popup is shown, so a player who quits halfway is not asked again.
        StorageHelper.WriteStorage(StorageHelper.FirstStepsSeen, "true");
        Show();
    }

    /// <summary>Waits for the popups that were there before.</summary>
    public static void Show() =>
        PopupsScheduler.Enqueue(
            new BasePopup(Id)
            {
                TemplatePath = "Home/AppOnBoarding02",
                BlurBackground = true,
                CloseBackground = false,
                CloseButton = false,
            }
        );

    protected override void WhenStarted()
    {
        Analytics.SendEvent("StartedOnboarding");
        nextButton.OnClick(() => pager.GoTo(pager.Page + 1));
        skipButton.OnClick(GoToAllGame);
        // Only this way out reports the introduction as finished; skipping goes straight to
        // GoToAllGame.
        playNowButton.OnClick(() =>
        {
            Analytics.SendEvent("FinishedOnboarding");
            GoToAllGame();
        });
        pager.TurnStarted.AddListener(() => ResetToggles(pager.Page));
        pager.TurnEnded.AddListener(() => ResetToggles(pager.Page));
        // No page has turned yet, so the first words and buttons are set by hand.
        ResetToggles(0);
    }

    static void GoToAllGame()
    {
        PopupsScheduler.DismissInQueue(Id);
        OurSceneManager.GoToScene("AllGames");
    }

    /// <summary>
    /// Takes an index from 0 to 2; 2 gives "onboarding.title.third" and swaps next and skip for
    /// play.
    /// </summary>
    void ResetToggles(int idx)
    {
        (title.Term, message.Term) = ("onboarding.title." + slides[idx], "onboarding.message." + slides[idx]);
        var isLast = idx == slides.Length - 1;
        playNowButton.Object.SetActive(isLast);
        // Passed on while both buttons are active: play has just been switched on, and next goes
        // off only afterwards.
        if (isLast)
            Selection.Pass(nextButton.Object, playNowButton.Object);
        nextButton.Object.SetActive(!isLast);
        skipButton.Object.SetActive(!isLast);
    }
}
