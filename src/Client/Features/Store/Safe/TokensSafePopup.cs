using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

/// <summary>What has gathered in the safe, and what it costs to open it.</summary>
sealed partial class TokensSafePopup : Component
{
    const double PictureSwaps = 1.45,
        Shakes = 0.145,
        Redeems = 3.75,
        MostForBalance = 3;
    const float ShakeAngle = 4;

    readonly int oldTokens = SignedIn.User?.game_tokens ?? 0;

    public required Image tokensSafe { get; init; }
    public required Label currentTokens { get; init; }
    public required GlowingProgressbar progressBar { get; init; }
    public required SceneObject divider { get; init; }
    public required Label minmumToolTip { get; init; }
    public required Label maximumToolTip { get; init; }
    public required GenericButton purchaseButton { get; init; }
    public required SceneObject timeLeft { get; init; }
    public required CountDownTimer countdown { get; init; }
    public required SceneObject purchaseToast { get; init; }
    public required Label purchaseToastTokensText { get; init; }

    protected override void WhenStarted()
    {
        if (SignedIn.Settings?.safe is not { } safe)
            return;
        Render(safe);
        Purchaser.Instance.InitializeProducts([safe.store_identifier ?? ""], products =>
        {
            if (this != null)
                SetPrice(safe, products);
        });
    }

    protected override void WhenDestroyed() => SoundManager.StopSound();

    void Render(Safe safe)
    {
        AnimateOpen(safe);
        var share = safe.minimum_amount_to_purchase / (float)safe.maximum_amount;
        (divider.Transform.AnchorMin, divider.Transform.AnchorMax) = (new(share, 0), new(share, 1));
        minmumToolTip.Text = I18n.T("tokens_safe.opens_at", "VALUE", safe.minimum_amount_to_purchase.Grouped());
        maximumToolTip.Text = I18n.T("tokens_safe.full_at", "VALUE", safe.maximum_amount.Grouped());
        var seconds = TokensSafeToast.SecondsFor(safe);
        progressBar.fillValue = 0;
        Fill(safe.tokens / (float)safe.maximum_amount, seconds);
        currentTokens.DOTextInt(0, safe.tokens, seconds, StringHelpers.Grouped);
        TokensSafeSoundHelper.PlaySounds(safe.tokens, safe.minimum_amount_to_purchase, safe.maximum_amount);
        var waits = safe.next_allowed_purchase is { } next && next > Time.UtcNow;
        timeLeft.SetActive(waits);
        if (waits)
            countdown.StartTimer((long)TimeAgo.ConvertToUnixTimestamp(safe.next_allowed_purchase!.Value), onTimerExpired: () =>
                CallLater(WhenStarted, 1)
            );
        purchaseButton.Interactable = false;
    }

    /// <summary>It can be pressed once it says what it costs.</summary>
    void SetPrice(Safe safe, JProduct[] products)
    {
        var price = InAppProductsHelper.GetProductPrice(products.FirstOrDefault(product => product.id == safe.store_identifier));
        if (string.IsNullOrEmpty(price))
            return;
        purchaseButton.Component.SetText(I18n.T("tokens_safe.open_for", "PRICE", price));
        // Binding the button enables it.
        purchaseButton.Component.OnClickAction(() => StoreActions.CheckTokensSafe(safe.id, () => Purchase(safe)));
        purchaseButton.Interactable = safe.tokens >= safe.minimum_amount_to_purchase && !timeLeft.ActiveSelf;
    }

    void Purchase(Safe safe)
    {
        Analytics.SendEvent("piggy_bank_purchase_click", new JObject { ["piggyBankID"] = safe.id });
        Purchaser.Instance.PurchaseProduct(
            safe.store_identifier!,
            piggyBankId: safe.id.ToString(CultureInfo.InvariantCulture),
            onPurchaseSuccess: () =>
            {
                if (this == null)
                    return;
                purchaseButton.Interactable = false;
                StartRoutine(Redeem());
            }
        );
    }

    /// <summary>A safe that can be opened shakes until its door is seen through.</summary>
    void AnimateOpen(Safe safe)
    {
        tokensSafe.Sprite = SafePicture.Of(safe);
        if (safe.tokens < safe.minimum_amount_to_purchase)
            return;
        var shaking = Tweens.Sequence();
        for (var i = 0; i < PictureSwaps / Shakes - 1; i++)
            shaking.Append(tokensSafe.Transform.LocalTurnTo(i % 2 == 0 ? ShakeAngle : -ShakeAngle, Shakes));
        shaking
            .Append(tokensSafe.Transform.LocalTurnTo(0f, Shakes))
            .Append(tokensSafe.Transform.ScaleTo(1.1f, 0.2))
            .Append(tokensSafe.Transform.ScaleTo(1, 0.1));
    }

    /// <summary>The balance may come after the answer.</summary>
    IEnumerator<Wait> Redeem()
    {
        for (var waited = 0.0; SignedIn.User?.game_tokens == oldTokens && waited < MostForBalance; waited += Time.Delta)
            yield return Wait.NextFrame;
        PopupsScheduler.Dismiss(Purchaser.Crediting);
        var now = SignedIn.User?.game_tokens ?? 0;
        purchaseToastTokensText.Text = oldTokens.Grouped();
        purchaseToast.SetActive(true);
        yield return Wait.NextFrame;
        TokensSafeSoundHelper.PlayRedeemSound();
        tokensSafe.Sprite = SafePicture.Open;
        Fill(0, Redeems);
        currentTokens.DOTextInt(now - oldTokens, 0, Redeems, StringHelpers.Grouped);
        TokenAnimator.PlayTokenPurchaseAnim(
            purchaseToastTokensText,
            oldTokens,
            now,
            tokensSafe.Transform,
            purchaseToastTokensText.Transform,
            TokenAnimator.HighestTier
        );
        yield return Wait.Seconds((float)Redeems);
        tokensSafe.Sprite = SafePicture.Empty;
    }

    void Fill(float share, double seconds) =>
        Tweens.To(progressBar, static bar => bar.fillValue, static (bar, filled) => bar.fillValue = filled, share, seconds);
}
