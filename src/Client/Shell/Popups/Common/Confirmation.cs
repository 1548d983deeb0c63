using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>
/// Questions before something is done. Each answer closes the question before it acts; one that does nothing has null:
/// `Confirmation.Ask("leave_arena", "are_you_sure", "zirovav.leave_arena_message", ("confirm", Leave), ("cancel", null));`
/// </summary>
static class Confirmation
{
    /// <param name="header">A term, like the message.</param>
    public static void Ask(string id, string header, string message, params (string Term, Action? Do)[] answers) =>
        PopupsScheduler.Show(Of(id, I18n.T(header), I18n.T(message), answers));

    /// <summary>Before something is taken away, by the first answer.</summary>
    /// <param name="header">A term, like the message.</param>
    public static void AskToDestroy(string id, string header, string message, params (string Term, Action? Do)[] answers)
    {
        var question = Of(id, I18n.T(header), I18n.T(message), answers);
        question.Destroys = true;
        PopupsScheduler.Show(question);
    }

    /// <summary>Before something is paid for.</summary>
    /// <param name="header">Ready to be shown, like the message.</param>
    public static void AskToSpend(string id, string header, string message, params (string Term, Action? Do)[] answers)
    {
        var question = Of(id, header, message, answers);
        question.Spends = true;
        PopupsScheduler.Show(question);
    }

    /// <summary>"Are you sure?", with "yes" and "no", before somebody or something is sent away.</summary>
    /// <param name="message">Ready to be shown.</param>
    public static void AskIfSure(string id, string message, Action confirmed)
    {
        var question = Of(id, I18n.T("are_you_sure"), message, ("yes", confirmed), ("no", null));
        question.Destroys = true;
        PopupsScheduler.Show(question);
    }

    /// <summary>For further wishes.</summary>
    /// <param name="header">Ready to be shown, like the message.</param>
    public static BasePopup Of(string id, string header, string message, params (string Term, Action? Do)[] answers) =>
        new(id)
        {
            Header = header,
            Message = message,
            Buttons =
            [
                .. answers.Select(answer => new PopupButton
                {
                    Title = I18n.T(answer.Term),
                    Callback = () =>
                    {
                        PopupsScheduler.Dismiss(id);
                        answer.Do?.Invoke();
                    },
                }),
            ],
        };
}
