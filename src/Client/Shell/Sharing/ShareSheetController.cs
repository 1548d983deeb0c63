using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Hands things over to other applications. Each share begins empty, and nobody is told what became of it.</summary>
public static class ShareSheetController
{
    public static class Sharing
    {
        /// <summary>Lets the player choose where the text goes.</summary>
        public static void ShareText(string text) => PopupsScheduler.Show(new BasePopup<ShareSheetParameters>("share_sheet") { TemplatePath = "ShareSheet", Parameters = { Text = text } });

        public static void ShareURL(string url) => ShareText(url);

        public static void ShareTextAndURL(string text, string url) => ShareText($"{text}\n{url}");

        /// <summary>Opens the messenger with the text ready to be sent.</summary>
        public static void ShareTextWhatsApp(string text)
        {
            if (Publisher.Current.Messenger == "")
                ShareText(text);
            else
                SystemBrowser.Open(Publisher.Current.Messenger + Uri.EscapeDataString(text));
        }
    }
}
