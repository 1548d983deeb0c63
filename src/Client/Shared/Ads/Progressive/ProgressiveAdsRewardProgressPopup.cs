/*
 * Shows the progress between two adverts and offers the next one, then turns into a claim screen.
 * Show finds the popup open under an id, or opens one from the template that Build makes, and
 * passes the counts on to UpdateProgress. The button runs the action that the latest update
 * stored, so a press leads back to whoever asked for the popup. ShowClaimButton is meant to follow
 * the update of the last view, and does nothing where no popup is found.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Ads.ProgressiveAds.ProgressiveAdsRewardProgressPopup>(
    Quorzel.Ads.ProgressiveAds.ProgressiveAdsRewardProgressPopup.Path
)]

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>Between two adverts: what they bring, how many were watched, and the button for the next one. After the last it hands out.</summary>
sealed class ProgressiveAdsRewardProgressPopup : Component, ITemplate
{
    public const string Path = "Ads/ProgressiveAdsRewardProgressPopup";

    const float PictureSize = 300;

    Action? onButtonClicked;
    /// <summary>
    /// Views on display; below 0 it marks a popup that has had no update yet.
    /// </summary>
    int shown = -1;

    public required LocalizedText Header { get; init; }
    public required Image itemImage { get; init; }
    public required RichLabel itemInfoText { get; init; }
    public required SceneObject watchAdsTextParent { get; init; }
    public required ProgressBar progressiveAdsFillBar { get; init; }
    public required AdvertButton showAdButton { get; init; }

    public static SceneObject Build()
    {
        var (picture, text, bar, button) = (
            new Image
            {
                KeepsProportions = true,
                TakesRays = false,
                Color = SkiaSharp.SKColors.Transparent,
            },
            Theme.Title1.RichLabel(Theme.BrassLight),
            new ProgressBar("Views"),
            new AdvertButton("WatchNext") { Surface = Theme.Buttons.Play }
        );
        var (header, how) = (
            PopupPanel.Header("ads.progress"),
            new Words("How", Theme.Body1, Theme.Mist, wraps: true) { Term = "ads.how" }
        );
        // The component and the children get the same picture, text, bar and button, so what an
        // update changes is what the player sees.
        return new PopupPanel("AdvertsProgress", "eye")
        {
            Components =
            {
                new ProgressiveAdsRewardProgressPopup
                {
                    Header = header.Get<LocalizedText>()!,
                    itemImage = picture,
                    itemInfoText = text,
                    watchAdsTextParent = how,
                    progressiveAdsFillBar = bar,
                    showAdButton = button,
                },
            },
            Children =
            {
                header,
                new SceneObject("Picture")
                {
                    Components =
                    {
                        picture,
                        new LayoutElement { PreferredHeight = PictureSize },
                    },
                },
                new Words("Text", text),
                how,
                bar,
                button,
            },
        };
    }

    /// <summary>Takes the popup that is open already, or opens it.</summary>
    /// <param name="buttonClicked">Shows the next advert, or hands out after the last.</param>
    public static void Show(
        string id,
        ProgressiveAdsDetails adverts,
        RewardBundle reward,
        CooldownTimerPlacement placement,
        Action buttonClicked
    )
    {
        // One popup serves the whole series, so its bar grows on from the last count. If the
        // scheduler returns none, the update is skipped.
        var popup = Find(id)
            ?? PopupsScheduler.Show<ProgressiveAdsRewardProgressPopup>(new BasePopup(id) { TemplatePath = Path, OpenAnimation = new() });
        popup?.UpdateProgress(adverts, reward, placement, buttonClicked);
    }

    /// <summary>All were watched. Where no popup is open, whoever has asked for them hands out by itself.</summary>
    public static void ShowClaimButton(string id) => Find(id)?.ShowClaimButton();

    /// <summary>
    /// Gives null if there is no popup by this id, if it has no scene object, or if that lacks this
    /// component. Show then opens a popup, and ShowClaimButton leaves things as they are.
    /// </summary>
    static ProgressiveAdsRewardProgressPopup? Find(string id) =>
        PopupsScheduler.GetPopupFromList(id)?.SceneObject?.GetInChildren<ProgressiveAdsRewardProgressPopup>();

    /// <summary>
    /// Bound once, but the field is read at the press, so each update can swap the action without
    /// touching the button. A press before the first update does nothing.
    /// </summary>
    protected override void WhenCreated() => showAdButton.Component.OnClick(() => onButtonClicked?.Invoke());

    void UpdateProgress(ProgressiveAdsDetails adverts, RewardBundle reward, CooldownTimerPlacement placement, Action buttonClicked)
    {
        onButtonClicked = buttonClicked;
        // The bar is seen to grow by the last view, in a popup that has only just come too.
        if (shown < 0)
        {
            // Puts the bar one view back without animation, so the fill below has a distance to
            // grow: at 2 of 5 it starts from 1. Math.Max keeps the total at 1 or more, so that the
            // bar is never a share of 0.
            progressiveAdsFillBar.Component.SetFill(
                adverts.current_views - 1,
                Math.Max(1, adverts.max_views),
                showText: false,
                animate: false
            );
            // Picture and text are rendered once per popup; later updates change the counts, the
            // pause and the action.
            RewardBundleHelper.RenderFirst(reward, itemImage, SetRewardText);
        }
        shown = adverts.current_views;
        progressiveAdsFillBar.Component.SetFill(shown, Math.Max(1, adverts.max_views), showText: false);
        showAdButton.ShowViews(shown, adverts.max_views);
        // At 3 of 3 this passes false, which skips the pause and leaves the button pressable for
        // the claim.
        showAdButton.Rest(placement, hasViewsLeft: shown < adverts.max_views);
    }

    /// <summary>Items are counted besides; of all else the name says how much it is.</summary>
    void SetRewardText(RewardTextInfo text) =>
        itemInfoText.Text = string.Join(
            '\n',
            new[] { text.itemName, text.itemAdditionalInfo, text is { amount: 0, quantity: > 1 } ? $"×{text.quantity}" : null }.Where(
                static line => !string.IsNullOrEmpty(line)
            )
        );

    /// <summary>
    /// Swaps only what is on display. The action stays the one from the last update, which has to
    /// decide by itself that a press now claims, as ButtonClicked does through IsComplete.
    /// </summary>
    void ShowClaimButton()
    {
        Header.Term = "ads.earned";
        watchAdsTextParent.SetActive(false);
        progressiveAdsFillBar.Object.SetActive(false);
        showAdButton.ShowClaim();
    }
}
