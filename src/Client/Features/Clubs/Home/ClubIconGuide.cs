/*
 * Builds a popup that explains the level marks, the kinds of clubs and the ranks of those who run
 * them. Build puts together three parts through Part, whose lines come from Sign and Role, and
 * both of these end in Line. ClubRoles finds the rank pictures. The component itself holds no
 * state.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubIconGuide>("Clubs/IconGuide")]

namespace Quorzel;

/// <summary>What the signs on clubs and their members mean.</summary>
sealed class ClubIconGuide : Component, ITemplate
{
    const float LevelSize = 92,
        SignSize = 60;

    public static SceneObject Build()
    {
        var levels = new Row("Levels", Theme.Space.BetweenTargets, Alignment.MiddleCenter);
        // The levels run from 1 to 6, the same ones that ClubsFilter offers.
        for (var level = 1; level <= 6; level++)
        {
            var mark = new ClubLevelMark(LevelSize, $"Level{level}");
            mark.Component.levelFillObject.Sprite = ClubLevel.PictureOf(level);
            levels.Children.Add(mark);
        }
        // The Ok button dismisses "club_icons_guid", the id ClubsScene.OpenIconsGuidePopup shows
        // it by; the two must stay alike.
        return new PopupPanel("ClubIconGuide", "info")
        {
            Components = { new ClubIconGuide() },
            Group = { Spacing = Theme.Space.BetweenTargets },
            Children =
            {
                PopupPanel.Header("clubs.guide.title"),
                Part("clubs.guide.level", levels, PopupPanel.Line("Hint", "clubs.guide.level_hint", Theme.Body2, Theme.Mist)),
                Part(
                    "clubs.guide.door",
                    Sign("open", "type-open"),
                    Sign("closed", "type-closed"),
                    Sign("private", "type-private"),
                    Sign("guests", "guests")
                ),
                Part("clubs.guide.people", Role("creator"), Role("super_admin"), Role("admin")),
                new DesignButton("Ok") { Term = "clubs.ok", Clicked = { () => PopupsScheduler.Dismiss("club_icons_guid") } },
            },
        };
    }

    /// <summary>
    /// Puts the heading before the given lines in one field, then widens the padding and spacing of
    /// that field's VerticalGroup, which has to be there.
    /// </summary>
    static SceneObject Part(string title, params ReadOnlySpan<SceneObject> lines)
    {
        var heading = new Words("Title", Theme.Title3, Theme.BrassLight, atStart: true, wraps: true) { Term = title };
        var part = PopupPanel.Field("Part", [heading, .. lines]);
        var group = part.Get<VerticalGroup>()!;
        (group.Padding, group.Spacing) = (new(Theme.Space.Inside, Theme.Space.BetweenTargets), Theme.Space.BetweenTargets);
        return part;
    }

    /// <summary>
    /// The name ends the translation key while the icon is named apart: "open" reads
    /// clubs.type.open beside the picture type-open.
    /// </summary>
    static SceneObject Sign(string name, string icon) => Line("clubs.type." + name, new Icon(icon, Theme.Brass, SignSize));

    static SceneObject Role(string rank)
    {
        // Made without an icon name, because the picture is set from ClubRoles on the next line.
        var picture = new Icon(null, SkiaSharp.SKColors.White, SignSize);
        picture.Image.Sprite = ClubRoles.PictureOf(rank);
        return Line("clubs.role." + rank, picture);
    }

    /// <summary>
    /// One term serves for two texts: clubs.role.admin gives the word and clubs.role.admin.meaning
    /// its explanation, so a new sign needs both translations.
    /// </summary>
    static SceneObject Line(string term, SceneObject sign) =>
        new Row("Sign", Theme.Space.BetweenBlocks)
        {
            Children =
            {
                sign,
                new Words("Word", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true) { Term = term, Grows = true },
                new Words("Meaning", Theme.Caption1, Theme.Mist, wraps: true) { Term = term + ".meaning" },
            },
        };
}

/// <summary>The signs of those who run a club.</summary>
static class ClubRoles
{
    /// <summary>
    /// Any other rank, or none, has no picture and gives null. Underscores become hyphens for the
    /// path, so super_admin would load Clubs/Roles/super-admin.
    /// </summary>
    public static Sprite? PictureOf(string? rank) =>
        rank is ClubsHelper.CREATOR or ClubsHelper.SUPER_ADMIN or ClubsHelper.ADMIN
            ? Resources.Load<Sprite>("Clubs/Roles/" + rank.Replace('_', '-'))
            : null;
}
