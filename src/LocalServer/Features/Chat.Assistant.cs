using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Features;

// The assistant has a channel with every player, in which only it writes. It does so once, a little after the first visit.
sealed partial class Chat
{
    const long Assistant = -1;

    void WriteLater(Account player)
    {
        var reader = RecordOf<Reader>(player);
        if (reader.HasBeenGreeted || State.Options.AssistantWritesAfter is not { } wait)
            return;
        State.After(State.Hurried(wait), () =>
        {
            if (reader.HasBeenGreeted)
                return;
            reader.HasBeenGreeted = true;
            var channel = $"b_{player.Id}";
            Note(
                channel,
                Assistant,
                "banner",
                new()
                {
                    ["banner"] = new JObject
                    {
                        ["id"] = 3,
                        ["name"] = "welcome",
                        ["image_url"] = "pictures/banners/welcome.png",
                        ["url"] = "quorzel://games",
                    },
                }
            );
            Note(
                channel,
                Assistant,
                "CTA",
                new()
                {
                    ["term"] = "chat_bot.bring_friends",
                    ["btn_term"] = "social_view.invite_friends",
                    ["deep_link"] = "quorzel://referral_progression",
                }
            );
            Note(channel, Assistant, "reward_bundle", new() { ["reward_bundle"] = Referrals.FirstPrize.Describe(State.Catalogue) });
        });
    }
}
