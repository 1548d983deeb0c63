using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<QuickChat>]

namespace Quorzel.LocalServer.Features;

/// <summary>The phrases that players say at tables without typing. Everybody hears them in his own language.</summary>
sealed class QuickChat : Feature
{
    /// <summary>More than a panel has room for, so that there are pages to turn.</summary>
    static readonly (string Arabic, string English)[] phrases =
    [
        ("عذرًا", "Sorry"),
        ("أسرع من فضلك", "A bit faster, please"),
        ("شكرًا", "Thank you"),
        ("لعبة جميلة!", "Nice move!"),
        ("مبروك!", "Congrats!"),
        ("لماذا؟", "Why?"),
        ("ههههه", "Hahaha"),
        ("لا بأس", "It's OK"),
        ("حظ أوفر", "Hard luck"),
        ("مساء الخير", "Good evening"),
        ("هيا بنا!", "Let's go!"),
        ("لحظة من فضلك", "One moment, please"),
        ("أحسنت يا شريكي", "Well done, partner"),
        ("القهوة على حسابي", "The coffee is on me"),
        ("اليوم يومي!", "It's my day!"),
    ];

    /// <summary>The last ones are for premium members.</summary>
    const int ForMembers = 2;

    /// <summary>As many as a new player begins with.</summary>
    const int AtFirst = 8;

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["default_chat_phrases"] = new JArray(Enumerable.Range(1, AtFirst)),
            ["quick_chat_phrases"] = new JArray(
                phrases.Select(
                    (phrase, i) =>
                        new JObject
                        {
                            ["id"] = i + 1,
                            ["content"] = visit.Say(phrase.Arabic, phrase.English),
                            ["country"] = "",
                            ["zorva_only"] = i >= phrases.Length - ForMembers,
                        }
                )
            ),
            ["new_quick_chat"] = NewerScreens,
            ["use_new_emotes_panel_prefab_in_quick_chat"] = NewerScreens,
            ["quick_react_emote"] = true,
            ["show_quick_chat_inside_my_items"] = NewerScreens,
        };
}
