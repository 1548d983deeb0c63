using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.AccountNews>(order: 65)]

namespace Quorzel.Shared.UI.Auth;

/// <summary>Some changes of an account begin the application anew. Then home says what was done.</summary>
sealed class AccountNews : AfterSignIn
{
    static readonly PerRun<(string Text, bool StaysUntilRead)?> next = new(() => null);

    /// <param name="text">As <see cref="I18n"/> makes it. Comes before the new start.</param>
    /// <param name="staysUntilRead">The player has not done it himself.</param>
    public static void Keep(string text, bool staysUntilRead = false) => next.Value = (text, staysUntilRead);

    public override void Run()
    {
        if (next.Value is not var (text, staysUntilRead))
            return;
        next.Value = null;
        if (staysUntilRead)
            PopupsScheduler.Enqueue(new BasePopup("account_news") { Message = text });
        else
            ToastMessage.ShowText(text);
    }
}
