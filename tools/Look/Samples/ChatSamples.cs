using System.Globalization;
using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<ChatSamples>]

namespace Quorzel.Look;

sealed class ChatSamples : ISamples
{
    const string Channel = "f_7,1001";

    static readonly User me = new() { id = 1001, login = "يوسف" }, friend = new() { id = 7, login = "سلمى" };

    public static Dictionary<string, Action> All => new()
    {
        ["conversation"] = () => Show(Channel, Talk()),
        ["conversation_of_a_club"] = () => Show("k_5", Talk()),
        ["conversation_empty"] = () => Show(Channel, []),
    };

    static List<ChatMessage> Talk()
    {
        var at = new DateTimeOffset(2026, 12, 22, 18, 12, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        List<ChatMessage> messages =
        [
            Text(friend, "مساء الخير يا يوسف!"),
            Text(friend, "هدى وعمر جاهزان، ينقصنا رابع. نلعب فافادر الليلة؟"),
            Text(me, "أكيد"),
            Text(me, "أنزل أولًا الـ update الجديد (v2.4)، بقي له 5 دقائق، ثم أكون معكم على الطاولة. 😀🎉"),
            Text(friend, "OK, see you <b>there</b>! 👍🏽 https://quorzel.com/en/rules"),
        ];
        messages[^1].replied_to_message = messages[^2];
        at += 86400;
        messages.Add(Text(friend, "It was a long evening, but in the end the four of us won it by 31 to 24."));
        messages.Add(Text(me, "On my way"));
        messages.Add(Text(friend, "x"));
        messages[^1].deleted_by = friend.login;
        return messages;

        ChatMessage Text(User author, string text) =>
            new((at += 70).ToString(CultureInfo.InvariantCulture), text, author, "#3B3C3D", 7, "text", false, $"{at}", null, null, null, null);
    }

    static void Show(string channel, List<ChatMessage> messages)
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = me, user_settings = new() }));
        messages.Reverse();
        if (messages.Count > 0)
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateNewChatHistory(messages, channel));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(channel));
        Scenes.Place(new SceneObject("Screen")
        {
            Components = { new Canvas(), new CanvasScaler() },
            Children = { new Conversation { Components = { new RTL() } } },
        });
    }
}
