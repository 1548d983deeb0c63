/*
 * Shows a player's bio or, where there is none, a button whose invitation types itself letter by
 * letter. Build makes both parts and an inactive section around them. Show decides which part is
 * active and returns whether either is; it does not activate the section, so that is left to the
 * caller.
 */
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>What players tell of themselves. Who has told nothing yet is asked to, by words that type themselves.</summary>
sealed class ProfileBio : Component
{
    const double LettersPerSecond = 15,
        BeforeTyping = 0.15;
    const float Height = 88;

    public required SceneObject Story { get; init; }
    public required Label StoryText { get; init; }

    /// <summary>Leads to the editor.</summary>
    public required GenericButton AddBioShortcut { get; init; }
    public required Label ShortcutText { get; init; }

    Tween? typing;

    public static (SceneObject Section, ProfileBio Bio) Build(float margin, Action edit)
    {
        var (story, invitation) = (Theme.Body1.Label(Theme.Ivory), Theme.Body2.Label(Theme.Mist));
        (story.Wraps, invitation.Wraps) = (true, false);
        var shortcut = new GenericButton("AddBio")
        {
            Surface = new(SKColors.Transparent, Theme.Brass) { Rim = Theme.Line, RimWidth = 3 },
            Radius = Corners.Pill,
            Icon = "edit",
            IconSize = Theme.IconSize.Small,
            Height = Height,
            Clicked = { edit },
            Children = { new Words("Invitation", invitation, atStart: true) },
        };
        var bio = new ProfileBio
        {
            Story = new Words("Story", story) { Components = { new OurTextFixer() } },
            StoryText = story,
            AddBioShortcut = shortcut,
            ShortcutText = invitation,
        };
        var section = new Column("Bio", alignment: Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Padding = new(margin, 0),
            Components = { bio },
            Children = { bio.Story, shortcut },
        };
        return (section, bio);
    }

    /// <param name="mayAdd">Asks for a story where there is none.</param>
    /// <returns>False where there is nothing to show.</returns>
    public bool Show(User player, bool mayAdd)
    {
        var isTold = player is { profile_settings.show_bio: true, bio.Length: > 0 };
        // A bio that is switched off brings no invitation either. Missing settings do not count as
        // switched off: null is not { show_bio: false }, so such a player is still asked if mayAdd
        // is true.
        var isAsked = !isTold && mayAdd && player.profile_settings is not { show_bio: false };
        Story.SetActive(isTold);
        AddBioShortcut.Object.SetActive(isAsked);
        if (isTold)
            StoryText.Text = StringHelpers.ReplaceFlags(player.bio)!;
        if (isAsked)
            AnimateBioText();
        return isTold || isAsked;
    }

    void AnimateBioText()
    {
        // Show can run again while letters are still coming; without this, two tweens would write
        // to the same label.
        typing?.Kill();
        var whole = I18n.T("user_profile.page.add_bio_shortcut");
        ShortcutText.Text = whole;
        // Measured while the whole text is in the label and then fixed, so that the button does
        // not grow with each letter.
        ShortcutText.Object.GetOrAdd<LayoutElement>().PreferredWidth = ShortcutText.PreferredWidth;
        ShortcutText.Text = "";
        var isRightToLeft = I18n.IsCurrentLangRTL();
        var count = 0f;
        // The time follows the length: 30 letters take 2 seconds at 15 a second, after a pause of
        // 0.15.
        typing = Tweens
            .To(ShortcutText, _ => count, Type, whole.Length, whole.Length / LettersPerSecond)
            .Ease(Ease.Linear)
            .After(BeforeTyping);

        void Type(Label label, float letters)
        {
            count = letters;
            // The cast drops the fraction, so 4.9 shows four letters; the clamp keeps the range
            // below within the string.
            var shown = Math.Clamp((int)letters, 0, whole.Length);
            // From right to left the text is uncovered from its end: at 3 letters, the last three
            // characters are shown.
            label.Text = isRightToLeft ? whole[^shown..] : whole[..shown];
        }
    }
}
