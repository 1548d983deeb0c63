using Quorzel.Interface;

namespace Quorzel.MyItems;

/// <summary>The emotes, or the phrases, that the player has at hand at his tables.</summary>
sealed class QuickChatPreviewPopup : PreviewPanel
{
    const float LowPlaces = 184,
        HighPlaces = 300;

    public required QuickChatPlaces Emotes { get; init; }
    public required QuickChatPlaces Phrases { get; init; }
    public required LocalizedText Title { get; init; }

    public static QuickChatPreviewPopup Build(SceneObject stage)
    {
        var height = LowPlaces + (HighPlaces - LowPlaces) * UprightCanvas.Tallness;
        var title = new LocalizedText();
        var panel = new QuickChatPreviewPopup
        {
            Emotes = QuickChatPlaces.Build(areEmotes: true, height),
            Phrases = QuickChatPlaces.Build(areEmotes: false, height),
            Title = title,
        };
        var face = Face("QuickChatPreview", stage, panel);
        face.Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
                Spacing = 8,
                Alignment = Alignment.MiddleCenter,
                ExpandsWidth = true,
            }
        );
        face.Children.Add(new Words("Title", Theme.Body2_Bold, Theme.BrassLight, wraps: true) { Component = title });
        face.Children.Add(panel.Emotes.Object);
        face.Children.Add(panel.Phrases.Object);
        return panel;
    }

    public void ShowPopup(bool showEmotes) =>
        AnimatePopup(() =>
        {
            Title.Term = showEmotes ? "my_items.favorite_emotes_title" : "my_items.quick_phrases_title";
            Emotes.Object.SetActive(showEmotes);
            Phrases.Object.SetActive(!showEmotes);
        });

    public void HidePopup() => Hide(static () => { });
}
