/*
 * Shows a sample chat line at the foot of the profile preview, in the colour of an item. Build
 * makes it hidden; PreviewChatColor turns it on, picks the colour and either sets the text at once
 * or has it typed by a tween. The flag isAnimating keeps a second typing from starting over the
 * first, and disabling the object ends the tween and resets the flag.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.MyItems;

/// <summary>A line that types itself in the colour of the player's messages.</summary>
sealed class ChatTextPreview : Component
{
    /// <summary>
    /// The speed is in characters for each unit of the tween's duration: a text of 25 characters
    /// gets 25 / 50 = 0.5, after the delay of 0.4.
    /// </summary>
    const float chatTypeWriteSpeed = 50,
        startDelay = 0.4f,
        Height = 80,
        BesidePicture = 280;
    const string chatTextTerm = "my_items.item_actions.chat_color_preview";

    bool isAnimating;

    public required Label chatTextColor { get; init; }

    public static ChatTextPreview Build()
    {
        var text = Theme.Body2.Label(SKColors.Black);
        text.Wraps = false;
        var preview = new ChatTextPreview { chatTextColor = text };
        var holder = new SceneObject("ChatText")
        {
            ActiveSelf = false,
            Components =
            {
                preview,
                new RoundedImage
                {
                    Color = Theme.Ivory,
                    Radius = Theme.Radius.Button,
                    TakesRays = false,
                },
            },
        };
        var (place, isFromRight) = (holder.Transform, I18n.IsCurrentLangRTL());
        (place.AnchorMin, place.AnchorMax) = (default, new(1, 0));
        // Anchored along the bottom edge, so the height comes from the offsets alone: their
        // difference is 80. The wide gap of 280 is on the left, or on the right for a
        // right-to-left language.
        place.OffsetMin = new(isFromRight ? Theme.Space.Inside : BesidePicture, Theme.Space.BetweenTargets);
        place.OffsetMax = new(isFromRight ? -BesidePicture : -Theme.Space.Inside, Theme.Space.BetweenTargets + Height);
        var line = new SceneObject("Line") { Components = { text } };
        line.Transform.Fill();
        holder.Children.Add(line);
        return preview;
    }

    /// <param name="item">None, or one without a colour, has the usual one.</param>
    public void PreviewChatColor(Item? item)
    {
        Object.SetActive(true);
        var text = I18n.T(chatTextTerm);
        var colour = ItemsHelpers.GetSeatColor(item);
        // An alpha of 0 stands for no colour, and black is used in its place.
        chatTextColor.Color = colour.Alpha == 0 ? SKColors.Black : colour;
        if (colour.Alpha == 0)
            chatTextColor.Text = text;
        else
            AnimateChatText(text);
    }

    public void HideChatTextPreview() => Object.SetActive(false);

    public bool IsChatTextPreviewActive() => Object.ActiveSelf;

    protected override void WhenDisabled()
    {
        Tweens.Kill(chatTextColor);
        // Left true, the flag would make AnimateChatText return at once the next time, and no line
        // would be typed.
        isAnimating = false;
    }

    /// <summary>From where the language begins to read.</summary>
    void AnimateChatText(string finalText)
    {
        // A colour chosen during the typing has already been applied to the label, so the running
        // line goes on in it.
        if (isAnimating)
            return;
        isAnimating = true;
        chatTextColor.Text = "";
        // Right-to-left texts are in drawing order, so their beginning is at the end of the
        // string. Of "abcd", a count of 1 gives "a", or "d" for such a language.
        chatTextColor
            .DOTextInt(0, finalText.Length, finalText.Length / chatTypeWriteSpeed, count =>
                I18n.IsCurrentLangRTL() ? finalText[^count..] : finalText[..count]
            )
            .After(startDelay)
            .OnComplete(() => isAnimating = false);
    }
}
