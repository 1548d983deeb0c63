/*
 * Builds a gallery page that shows the buttons side by side in their colours, sizes and states.
 * Build puts the whole page together in one go through Gallery.Sheet and ties no action to any
 * button. The helper Design makes the design buttons that differ only in style, size and icon;
 * those with other settings are written out in place.
 */
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Interface.ButtonSheet>("Gallery/Buttons")]

namespace Quorzel.Interface;

sealed class ButtonSheet : ITemplate
{
    public static SceneObject Build()
    {
        // The two counts show the badge with one digit and with three.
        var unread = new Badge();
        unread.Component.Count = 5;
        var many = new Badge();
        many.Component.Count = 120;
        // The calls to Design show Green and Outline large, Yellow, Blue and Grey medium, Red,
        // SolidGrey and Purple small, and Green and SolidGrey square. So each surface of
        // ButtonStylePreset and each size appears, but not every pairing, and a new style needs a
        // call of its own to be seen here. Locked, Disabled and DisabledOutline are there for the
        // look of a button that cannot be pressed; the last two are written out because Design has
        // no parameter for that. Tokens is given a fixed text, where the other wide buttons name a
        // term.
        return Gallery.Sheet(
            "Buttons",
            Gallery.Row(
                new IconButton("Chat", "chat") { Children = { unread } },
                new IconButton("Notifications", "notifications") { Children = { many } },
                new IconButton("Back", "arrow-left"),
                new IconButton("Locked", "lock") { Interactable = false }
            ),
            Gallery.Across(
                new GenericButton("Tokens")
                {
                    Surface = Theme.Panel,
                    Radius = Corners.Pill,
                    Height = 96,
                    Icon = "coin",
                    IconColor = Theme.Brass,
                    Text = "24,850",
                    Type = Theme.Title2,
                },
                new GenericButton("Rules")
                {
                    Surface = Theme.Row,
                    Height = 112,
                    Icon = "rules",
                    Term = "rules",
                    Type = Theme.Body2_Bold,
                }
            ),
            new GenericButton("Play")
            {
                Surface = Theme.Buttons.Play,
                Radius = Theme.Radius.Panel,
                Height = 160,
                Term = "continue",
                Type = Theme.Display3,
            },
            Gallery.Across(Design(ButtonStyle.Green, icon: ButtonIcon.Check), Design(ButtonStyle.Outline)),
            Gallery.Across(
                Design(ButtonStyle.Yellow, ButtonSize.Medium),
                Design(ButtonStyle.Blue, ButtonSize.Medium, ButtonIcon.ArrowRight),
                Design(ButtonStyle.Grey, ButtonSize.Medium)
            ),
            Gallery.Across(
                Design(ButtonStyle.Red, ButtonSize.Small),
                Design(ButtonStyle.SolidGrey, ButtonSize.Small, ButtonIcon.FriendsIcon),
                Design(ButtonStyle.Purple, ButtonSize.Small)
            ),
            Gallery.Across(
                new DesignButton("Disabled") { Term = "confirm", Interactable = false },
                new DesignButton("DisabledOutline")
                {
                    Term = "cancel",
                    Style = ButtonStyle.Outline,
                    Interactable = false,
                }
            ),
            Gallery.Row(
                Design(ButtonStyle.Green, ButtonSize.Square, ButtonIcon.GiftsIcon),
                Design(ButtonStyle.SolidGrey, ButtonSize.Square, ButtonIcon.SettingsIcon)
            ),
            Gallery.Across(
                new Tile("Gifts", "gifts") { Term = "news" },
                new Tile("Piggy", "piggy") { Term = "support" },
                new Tile("Missions", "missions") { Term = "whats_new" }
            )
        );
    }

    /// <summary>
    /// The object is named after its style alone, so the large and the square Green share the name
    /// "Green", and a search by name cannot tell them apart. Left to its defaults, a button is
    /// large and has no icon. The term is the same for all of them, which leaves style, size and
    /// icon as the differences to compare.
    /// </summary>
    static DesignButton Design(ButtonStyle style, ButtonSize size = ButtonSize.Large, ButtonIcon icon = ButtonIcon.None) =>
        new(style.ToString())
        {
            Style = style,
            Size = size,
            Icon = icon,
            Term = "confirm",
        };
}
