using Quorzel.Interface;
using Quorzel.MyItems;

[assembly: Quorzel.Entry<Quorzel.Store.QuickChatTab>(order: 20)]

namespace Quorzel.Store;

/// <summary>The emotes and phrases for the player's tables, where they are not chosen among his items.</summary>
sealed class QuickChatTab : StoreTab
{
    const float PlacesHeight = 260;

    public override string Key => nameof(QuickChatTab);

    public override string Term => "store.tabs.quick_chat";

    public override bool IsOffered => !MyItemsHelper.ShowQuickChatInMyItems();

    public override SceneObject Build()
    {
        QuickChatPlaces emotes = QuickChatPlaces.Build(areEmotes: true, PlacesHeight),
            phrases = QuickChatPlaces.Build(areEmotes: false, PlacesHeight);
        phrases.Object.ActiveSelf = false;
        var preview = new IconButton("Preview", "eye")
        {
            Width = Theme.ButtonHeight.Medium,
            Height = Theme.ButtonHeight.Medium,
            Clicked = { QuickChatPreview.Open },
        };
        return new Column("QuickChat", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new StoreQuickChatRenderer(),
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                new SectionHeader("Heading") { Term = "quick_chat.at_hand", End = { preview } },
                emotes.Object,
                phrases.Object,
                new QuickChatTabs(emotes, phrases)
                {
                    Toggled = areEmotes =>
                    {
                        emotes.Object.SetActive(areEmotes);
                        phrases.Object.SetActive(!areEmotes);
                    },
                },
            },
        };
    }
}

sealed class StoreQuickChatRenderer : Component
{
    protected override void WhenEnabled() => Analytics.SendEvent("ViewStoreTabs", new() { ["tab"] = "quick_chat" });
}
