/*
 * Opens a table with three watchers, whose logins include one in Arabic script and one with an
 * unclosed bold tag, and for the popup then presses the watchers button.
 */
using Quorzel.Look;

[assembly: Samples<WatchingSamples>]

namespace Quorzel.Look;

sealed class WatchingSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["watchers"] = Open,
            ["watchers_popup"] = () =>
            {
                Open();
                new GameWatchersController().ButtonClicked();
            },
        };

    static void Open() =>
        new TableSample { State = """{"watchers_info":{"8":{"login":"هدى"},"9":{"login":"Yusuf"},"10":{"login":"<b>Salma"}}}""" }.Open();
}
