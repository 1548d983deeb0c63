using Quorzel.Interface;

namespace Quorzel;

/// <summary>All that the player may say at tables without typing, and has not at hand there yet: emotes on one page, phrases on the other.</summary>
sealed class QuickChatTabs : KitObject
{
    /// <param name="emotes">Where those lie that are at hand.</param>
    /// <param name="phrases">As the emotes.</param>
    public QuickChatTabs(QuickChatPlaces emotes, QuickChatPlaces phrases)
        : base("QuickChatTabs")
    {
        SceneObject emotePage = QuickChatChoice.Build(emotes, emote => EmoteUsed(emote.Object.Name)),
            phrasePage = QuickChatChoice.Build(phrases, static _ => { });
        Tab emoteTab = new("Emotes", emotePage) { Term = "store.chat_box.emotes" },
            phraseTab = new("Phrases", phrasePage) { Term = "quick_chat.phrases" };
        Components.Add(new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true });
        Components.Add(new LayoutElement { FlexibleHeight = 1 });
        emoteTab.Button.Clicked.Add(() => Toggled(true));
        phraseTab.Button.Clicked.Add(() => Toggled(false));
        Children.Add(new TabBar("Tabs", emoteTab, phraseTab));
        Children.Add(emotePage);
        Children.Add(phrasePage);
    }

    /// <summary>Told whether it is the page of emotes that has been opened.</summary>
    public Action<bool> Toggled { get; set; } = static _ => { };

    /// <summary>Told the name of an emote that is to have a place.</summary>
    public Action<string> EmoteUsed { get; set; } = static _ => { };
}
