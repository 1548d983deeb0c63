/*
 * Fills the popup for one of two outcomes of a login: the proof belongs to another account, or to
 * none. Each public method sets the texts, draws an account card through Show and gives both
 * buttons a label, a style and an action through Offer. The card shows the other account in the
 * first case and the player's own in the second.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>A proof may lead to another account, or to a new one: shows which, and what becomes of this one.</summary>
sealed partial class ConnectedToAnotherPopup : Component
{
    /// <summary>A bar that has only just begun is seen, too.</summary>
    const float LeastFill = 0.0138f;

    public required LocalizedText header { get; init; }
    public required LocalizedText connectedMessage { get; init; }
    public required LocalizedText confirmation { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required Label loginText { get; init; }
    public required Label progressText { get; init; }
    public required Label currentLevel { get; init; }
    public required Label nextLevel { get; init; }
    /// <summary>
    /// The fill of the bar, not its frame; Show sets how much of it is drawn, up to 1.
    /// </summary>
    public required Image progressBar { get; init; }
    public required UIButton confirmButton { get; init; }
    public required UIButton otherButton { get; init; }

    /// <summary>The proof belongs to another account. A guest would lose this one.</summary>
    public void RenderRedirectAction(AccountAuth.Provider provider, MinUser user, bool verified, Action onConfirmCallback)
    {
        header.Term = "account_access.popups.taken";
        connectedMessage.Term = "account_access.popups.connected_to_another";
        // The term is made from the name of the enum member: Apple gives "account_access.apple".
        // Renaming a member therefore changes the term that is looked up. The invariant lower case
        // keeps the key the same in every language of the device.
        connectedMessage.SetParameter("VALUE", I18n.TFixer("account_access." + provider.ToString().ToLowerInvariant()));
        confirmation.Term = verified ? "account_access.popups.switch_confirmation" : "account_access.popups.lose_progress";
        confirmation.SetParameter("VALUE", SignedIn.User?.login ?? "");
        // The warning colour goes with the wording above and the red button below; all three hang
        // on the same flag.
        confirmation.Object.Get<Label>()!.Color = verified ? Theme.Ivory : Theme.Coral;
        Show(user);
        Offer(confirmButton, "account_access.login", verified ? ButtonStyle.Green : ButtonStyle.Red, onConfirmCallback);
        // Only this button closes the popup by itself. The other actions are passed on as they
        // come, so closing after them is up to the caller.
        Offer(otherButton, "cancel", ButtonStyle.Outline, Close);
    }

    /// <summary>The proof belongs to nobody yet.</summary>
    public void RenderChooseAction(AccountAuth.Provider provider, Action onConnect, Action onCreate)
    {
        header.Term = "account_access.popups.not_connected";
        // There is no other account to name here, so the line is hidden instead of filled.
        connectedMessage.Object.SetActive(false);
        confirmation.Term = "account_access.popups.create_account";
        // The points are set by hand beside the constructor because Show works out the progress
        // from them. With nobody signed in, the card stays as it was built.
        if (SignedIn.User is { } user)
            Show(new MinUser(user) { total_exp_points = user.total_exp_points });
        Offer(confirmButton, "account_access.link", ButtonStyle.Green, onConnect);
        Offer(otherButton, "account_access.create_account", ButtonStyle.Outline, onCreate);
    }

    void Show(MinUser user)
    {
        avatar.SetUser(user);
        loginText.Text = RunTimeTextFixer.Fix(user.login);
        // Needed is null when no further level follows. The text is then the points alone and the
        // next level is blank; otherwise level 7 is drawn with "7" and "8" around the bar.
        var progress = LevelProgress.Of(user.level, user.total_exp_points);
        progressText.Text = progress.Needed is { } needed
            ? $"{StringHelpers.NumberFormat(progress.Points)}/{StringHelpers.NumberFormat(needed)}"
            : StringHelpers.NumberFormat(progress.Points);
        currentLevel.Text = user.level.ToString(CultureInfo.InvariantCulture);
        nextLevel.Text = progress.Needed is null ? "" : (user.level + 1).ToString(CultureInfo.InvariantCulture);
        // A share of 0 still draws 0.0138 of the bar, and 0.5 draws 0.5138. Without the cap, a
        // share above 0.9862 would go past the full bar.
        progressBar.FillAmount = Math.Min(1, progress.Share + LeastFill);
    }

    static void Offer(UIButton button, string term, ButtonStyle style, Action action)
    {
        button.SetText(I18n.T(term));
        // The style is set before ApplyTheme, which has to find the new one when it redraws the
        // button.
        button.UIButtonStyle.buttonStyle = style;
        button.ApplyTheme();
        button.SetOnClick(new() { OnClick = action });
    }

    void Close()
    {
        // The popup is looked up from this object, so the class need not know the ID it was shown
        // under. Outside a popup nothing happens.
        if (PopupsScheduler.GetPopupAround(Object) is { } popup)
            PopupsScheduler.Dismiss(popup.ID);
    }
}
