using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.PartyLinks>]

namespace Quorzel;

/// <summary>What links to parties open.</summary>
abstract class PartyLinks : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("parties/:id/join", (queries, id) =>
        {
            if (Open(id) is { } party)
                ChatEventsManager.GetEvent<long, string?>(ChatEventsManager.EventName.JoinParty).Raise(party, queries["code"]);
        });
        Routes.Answer("parties/:id", (_, id) => Open(id));
    }

    /// <returns>None if no party can be meant.</returns>
    static long? Open(string? id)
    {
        if (!long.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var party))
            return null;
        PopupsScheduler.Dismiss("new_notifications_view");
        SocialViewManager.CloseConversationPopup(true);
        SocialViewManager.ShowConversationPopup("p_" + id);
        return party;
    }
}
