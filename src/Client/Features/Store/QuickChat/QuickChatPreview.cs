using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.QuickChatPreview>("Store/QuickChatPreviewPopup")]

namespace Quorzel.Store;

/// <summary>All that is at hand, as it lies at the table.</summary>
abstract class QuickChatPreview : ITemplate
{
    const float PlacesHeight = 320;

    public static void Open() => PopupsScheduler.Show(new BasePopup("quick_chat_preview") { TemplatePath = "Store/QuickChatPreviewPopup" });

    public static SceneObject Build() =>
        new PopupPanel("QuickChatPreview", "emote")
        {
            Children =
            {
                PopupPanel.Header("quick_chat.at_hand"),
                QuickChatPlaces.Build(areEmotes: true, PlacesHeight).Object,
                QuickChatPlaces.Build(areEmotes: false, PlacesHeight).Object,
            },
        };
}
