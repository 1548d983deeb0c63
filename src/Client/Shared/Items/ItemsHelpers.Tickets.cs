using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What tickets tell of themselves.</summary>
public static partial class ItemsHelpers
{
    /// <summary>By the kind of item. Tickets for competitions need to know the game, too.</summary>
    public static IReadOnlyDictionary<string, Action<UserItem>> INFO_CALLBACKS { get; } =
        new Dictionary<string, Action<UserItem>> { [AppliesOn.ClubEvent] = ClubTicketInfo, [AppliesOn.VoiceChat] = VoiceTicketInfo };

    /// <summary>The term of so many tickets.</summary>
    public static string GetVoiceBundleTranslation(int quantity) =>
        quantity == 1 ? "store.voice_chat.one_ticket" : "store.voice_chat.multiple_tickets";

    /// <summary>Says which event of which club the ticket is for.</summary>
    public static void ClubTicketInfo(UserItem userItem)
    {
        if (!Json.TryParse(userItem.extra_info, out var info) || info is not JObject)
            return;
        var start = TimeZoneInfo.ConvertTimeFromUtc(TimeAgo.ToUtcDateTime(info["starts_at"].ToText()), GameHost.Current.Clock.Zone);
        var text = I18n.T(
            "clubs.events.ticket_info",
            new Dictionary<string, string>
            {
                ["NAME"] = StringHelpers.FixToAvailableEmojis(info["group_name"].ToText()),
                ["DATE"] = start.ToString("dd/MM/yyyy", CultureInfo.InvariantCulture),
                ["TIME"] = start.ToString("HH:mm", CultureInfo.InvariantCulture),
                ["EVENT"] = info["event_name"].ToText(),
            }
        );
        ToastMessage.ShowText(text, duration: 4);
    }

    public static void VoiceTicketInfo(UserItem userItem) =>
        ToastMessage.ShowText(I18n.T("store.voice_chat.voice_ticket_info"), Scenes.Find("Store")?.Transform.Parent, duration: 4);
}
