/*
 * Answers a request to share by calling NotYet.Tell with the name of the feature, not the text.
 */
namespace Quorzel;

/// <summary>Hands things over to other applications.</summary>
public static class ShareSheetController
{
    public static class Sharing
    {
        public static void ShareText(string text) => NotYet.Tell("Sharing a text");

        public static void ShareTextWhatsApp(string text) => NotYet.Tell("Sharing a text through a messenger");
    }
}
