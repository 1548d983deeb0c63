using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

/// <summary>Asks before tokens are spent, and afterwards says what came of it.</summary>
public sealed partial class ConfirmItemPurchasePopup : Component
{
    public required Label title { get; init; }
    public required Label message { get; init; }
    public required Label submitBtnText { get; init; }
    public required QuorzelGenericButton submitBtn { get; init; }
    public required RoundedImage submitBtnImage { get; init; }
    public required Image tokensIcon { get; init; }

    /// <param name="amount">The price, as text; on the button, unless a setting has it say "confirm".</param>
    public void ConfirmPopUp(string title, string message, string amount, Action? onBtnClicked)
    {
        var saysConfirm = SignedIn.Settings is { purchase_by_tokens_popup_confirm_btn: true };
        Fill(title, message, saysConfirm ? I18n.T("confirm") : amount, Theme.Buttons.Green);
        tokensIcon.Object.SetActive(!saysConfirm);
        submitBtn.OnClickAction(() => Finish(onBtnClicked));
    }

    /// <param name="message">None thanks for an item, which is then found among the player's own.</param>
    public void PurchaseSuccessPopUp(string title, string? message, Action? onBtnClicked)
    {
        var isItem = string.IsNullOrEmpty(message);
        Fill(
            title,
            isItem ? I18n.T("store.popups.thank_you_for_purchasing.message.successful_payment") : message!,
            I18n.T(isItem ? "store.popups.store_items.message.go_to_my_items" : "store.back_to_store_page"),
            Theme.Buttons.Yellow
        );
        tokensIcon.Object.SetActive(false);
        submitBtn.Object.SetActive(SignedIn.Settings is { purchase_by_tokens_popup_back_to_store_btn: true });
        submitBtn.OnClickAction(() => Finish(onBtnClicked));
    }

    void Fill(string title, string message, string button, Surface face)
    {
        this.title.Text = title;
        this.message.Text = message;
        submitBtnText.Text = button;
        face.Cover(submitBtnImage);
    }

    /// <summary>Closes itself, or what lies below if the action has closed it already.</summary>
    void Finish(Action? action)
    {
        var own = PopupsScheduler.GetPopupAround(Object)?.ID;
        action?.Invoke();
        if (own is not null && PopupsScheduler.ContainsPopup(own))
            PopupsScheduler.Dismiss(own);
        else
            PopupsScheduler.Dismiss();
    }
}
