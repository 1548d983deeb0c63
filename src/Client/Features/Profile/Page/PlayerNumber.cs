/*
 * Lays out a row with a separating dot, the localized number and a copy button, and keeps it
 * inactive until Show brings a value. Show keeps the bare value in a field beside the text
 * parameter, so that Copy puts only the number on the clipboard and not the sentence around it.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>The number by which others find the player, to be copied. Only on the own page.</summary>
sealed class PlayerNumber : KitObject
{
    const float ButtonSize = 64;

    readonly LocalizedText text = new() { Term = "user_profile.player_number" };
    readonly SceneObject dot = new("Dot")
    {
        Components =
        {
            new RoundedImage
            {
                Color = Theme.Mist,
                Radius = Corners.Pill,
                TakesRays = false,
            },
            new LayoutElement { PreferredWidth = 8, PreferredHeight = 8 },
        },
    };
    string number = "";

    public PlayerNumber()
        : base("PlayerNumber")
    {
        Object.ActiveSelf = false;
        Components.Add(new HorizontalGroup { Spacing = 12, Alignment = Alignment.MiddleCenter });
        Components.Add(new ReadingOrder());
        Children.Add(dot);
        Children.Add(new Words("Number", Theme.Body2, Theme.Mist, wraps: true) { Component = text });
        Children.Add(
            new IconButton("CopyNumber", "copy")
            {
                Surface = new(SKColors.Transparent, Theme.BrassLight),
                IconSize = Theme.IconSize.Small,
                Width = ButtonSize,
                Height = ButtonSize,
                Clicked = { Copy },
            }
        );
    }

    /// <param name="hasMore">Something stands before it.</param>
    public void Show(string value, bool hasMore)
    {
        // The dot parts this row from what precedes it, so it is off when the number stands alone.
        dot.SetActive(hasMore);
        number = value;
        text.SetParameter("VALUE", value);
        // An empty value takes the whole row away, and with it the button that would copy nothing.
        Object.SetActive(value != "");
    }

    void Copy()
    {
        GameHost.Current.Window.Clipboard = number;
        ToastMessage.ShowDynamicToast(I18n.T("copy.clipboard"));
    }
}
