/*
 * Answers which chat features are on, from the player's settings and the kind of chat. Deleting,
 * replying, pictures and recordings go through IsOn, which picks the switch for friends, clubs or
 * parties. Deleting and replying are asked for a given type, pictures and recordings for the open
 * conversation. Without settings the answer is no.
 */
using Quorzel.Models;

namespace Quorzel;

// What the server allows in which chats.
public static partial class ChatHelper
{
    /// <summary>
    /// Parties have no switch for this, so there it is on as soon as settings are held.
    /// </summary>
    public static bool IsMessageDeleteEnabled(int chatType) =>
        IsOn(
            chatType,
            settings => settings.enable_friends_chat_message_delete,
            settings => settings.enable_clubs_chat_message_delete,
            _ => true
        );

    public static bool IsMessageReplyEnabled(int chatType) =>
        IsOn(
            chatType,
            settings => settings.enable_friends_chat_message_reply,
            settings => settings.enable_clubs_chat_message_reply,
            _ => true
        );

    /// <summary>
    /// The list holds keys, so "k_" in it allows reports in club chats. A missing list counts as
    /// no.
    /// </summary>
    public static bool IsMessageReportingEnabled() =>
        State.channelID is { Length: > 0 } open && SignedIn.Settings?.report_chat_rooms?.Contains(GetChatKey(open)) == true;

    /// <summary>
    /// With no conversation open the type is -1, for which IsOn has no rule and says no.
    /// </summary>
    public static bool IsImageSendingEnabled() =>
        IsOn(
            GetCurrentChannelType(),
            settings => settings.enable_friends_chat_image_messages,
            settings => settings.enable_club_chat_image_messages,
            settings => settings.enable_parties_chat_image_messages
        );

    public static bool IsVoiceMessagingEnabled() =>
        IsOn(
            GetCurrentChannelType(),
            settings => settings.enable_friends_chat_voice_messages,
            settings => settings.enable_club_voice_messages,
            settings => settings.enable_parties_chat_voice_messages
        );

    /// <summary>
    /// Whatever is not a club counts as general, even when no conversation is open.
    /// </summary>
    public static bool IsNewInputFieldSectionEnabled() =>
        SignedIn.Settings is { } settings
        && (
            IsCurrentChatOfType(CLUB_CHAT)
                ? settings.enable_club_chat_new_input_field_section
                : settings.enable_general_chat_new_input_field_section
        );

    public static bool IsSwipeToReplyEnabled() => SignedIn.Settings is { enable_swipe_to_reply: true };

    public static bool UseNewActivitiesChatIcon() => SignedIn.Settings is { use_new_activities_chat_icon: true };

    public static bool IsDeleteModeActive() => State.isDeleteModeActive;

    /// <summary>Something can be done with messages of the open conversation.</summary>
    public static bool ChatInteractionsEnabled() =>
        GetCurrentChannelType() is var type && (IsMessageDeleteEnabled(type) || IsMessageReplyEnabled(type) || IsMessageReportingEnabled());

    /// <summary>
    /// Takes predicates rather than values, so that a switch is read only once the settings are
    /// known to be there. Competition, game and bot chats have no rule and get false.
    /// </summary>
    static bool IsOn(int chatType, Predicate<UserSettings> ofFriends, Predicate<UserSettings> ofClubs, Predicate<UserSettings> ofParties)
    {
        var rule = chatType switch
        {
            FRIENDS_CHAT => ofFriends,
            CLUB_CHAT => ofClubs,
            PARTY_CHAT => ofParties,
            _ => null,
        };
        return rule != null && SignedIn.Settings is { } settings && rule(settings);
    }
}
