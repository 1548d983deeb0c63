[assembly: Quorzel.Entry<Quorzel.Shared.UI.Auth.AccountNews>(order: 65)]

namespace Quorzel.Shared.UI.Auth;

/// <summary>Some changes of an account begin the application anew. Then home says what was done.</summary>
sealed class AccountNews : AfterSignIn
{
    static readonly PerRun<string?> next = new(() => null);

    /// <param name="text">As <see cref="I18n"/> makes it. Comes before the new start.</param>
    public static void Keep(string text) => next.Value = text;

    public override void Run()
    {
        if (next.Value is not { } text)
            return;
        next.Value = null;
        ToastMessage.ShowText(text);
    }
}
