using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Hands things over to other applications. Each share begins empty, and nobody is told what became of it.</summary>
public static class ShareSheetController
{
    public static class Sharing
    {
        /// <summary>Lets the player choose where the text goes.</summary>
        public static void ShareText(string text) => Show(new() { Text = text });

        public static void ShareURL(string url) => ShareText(url);

        public static void ShareTextAndURL(string text, string url) => ShareText($"{text}\n{url}");

        /// <summary>Lets the player choose where a picture of all that is seen goes.</summary>
        /// <param name="onComplete">Called once the sheet is closed, whatever has become of it.</param>
        public static void ShareScreenshot(string? text = null, Action? onComplete = null) =>
            Routines.Start(
                TakeScreenshot(picture =>
                    Show(
                        new()
                        {
                            Text = text ?? "",
                            Picture = picture,
                            Closed = onComplete,
                        }
                    )
                )
            );

        /// <summary>Opens the messenger with the text ready to be sent.</summary>
        public static void ShareTextWhatsApp(string text)
        {
            if (Publisher.Current.Messenger == "")
                ShareText(text);
            else
                SystemBrowser.Open(Publisher.Current.Messenger + Uri.EscapeDataString(text));
        }

        static void Show(ShareSheetParameters shared) =>
            PopupsScheduler.Show(new BasePopup<ShareSheetParameters>("share_sheet") { TemplatePath = "ShareSheet", Parameters = shared });
    }

    /// <summary>As this frame leaves the screen, with what its caller has just hidden or shown.</summary>
    static IEnumerator<Wait> TakeScreenshot(Action<byte[]> taken)
    {
        yield return Wait.EndOfFrame;
        Take().Forget();

        async Task Take() => taken(await GameHost.Current.Window.TakePicture());
    }
}
