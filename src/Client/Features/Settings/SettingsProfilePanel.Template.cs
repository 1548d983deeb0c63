/*
 * Builds the card with the player's picture, name, country and number, and under it the room for
 * the tip. Build makes the parts first, then hands those that change later to a new
 * SettingsProfilePanel, which sits on the card as a component and connects its two buttons once it
 * starts. The texts of country and number belong to the SettingsProfileRenderer passed in, which
 * fills them and hides their lines. Build has to run before that renderer refreshes, because
 * headerCountry is null until it is set here.
 */
using Quorzel.Interface;

namespace Quorzel.Shared.UI.Settings;

sealed partial class SettingsProfilePanel
{
    /// <summary>
    /// LineHeight equals SmallButton, so the line of the country, which has no button, is as high
    /// as its neighbours. Three lines need at least 3 × 72 = 216 of the card's 300.
    /// </summary>
    const float Height = 300,
        PictureSize = 224,
        EditSize = 84,
        TipRoom = 72,
        SmallButton = 72,
        LineHeight = 72;

    /// <param name="profile">Knows the player's country and number.</param>
    public static SceneObject Build(SettingsProfileRenderer profile)
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Headline1, alignment: Alignment.MiddleLeft));
        picture.Rim.OutlineColor = Theme.Brass;
        var hint = new Hint("ToolTip", TooltipDir.TooltipBottom) { Term = "settings.change_avatar" };
        // Both anchors are one point, so the button keeps its own size of 84 when the picture
        // changes. At 0.85 and 0.15 of a picture of 224 that point lies 190.4 from the left and
        // 33.6 from the bottom, at the lower right of the rim.
        var changeAvatar = new IconButton("ChangeAvatar", "edit")
        {
            Surface = Theme.Buttons.Play,
            Radius = Corners.Pill,
            IconSize = Theme.IconSize.Small,
            Width = EditSize,
            Height = EditSize,
        };
        (changeAvatar.Transform.AnchorMin, changeAvatar.Transform.AnchorMax) = (new(0.85f, 0.15f), new(0.85f, 0.15f));
        // Without this the layout of the picture could move the button away from its anchors.
        changeAvatar.Components.Add(new LayoutElement { IgnoresLayout = true, LayoutPriority = 2 });
        picture.Children.Add(changeAvatar);
        picture.Children.Add(hint);
        picture.Components.Add(
            new LayoutElement
            {
                PreferredWidth = PictureSize,
                PreferredHeight = PictureSize,
                LayoutPriority = 2,
            }
        );

        var changeLogin = Small("ChangeLogin", "edit");
        var copy = Small("Copy", "copy");
        // Connected here because CopyNumber is static and needs nothing of the panel; the buttons
        // for login and avatar wait for WhenStarted.
        copy.Clicked.Add(CopyNumber);
        profile.headerCountry = Theme.Body2.Label(Theme.Ivory);
        // Keeps 72 free below the card, whose own height is fixed. The panel switches the room off
        // when the tip has been seen, and the column then closes the gap.
        var room = new SceneObject("TipRoom") { Components = { new LayoutElement { MinHeight = TipRoom } } };
        var panel = new SettingsProfilePanel
        {
            toolTipRoom = room,
            changeLoginButton = changeLogin,
            changeAvatarButton = changeAvatar,
            toolTipHolder = hint,
            avatar = picture.Component,
            nameTxt = name.Component,
        };
        var card = new Row("Card", Theme.Space.InsideWide)
        {
            Padding = new(Theme.Space.InsideWide, 0),
            Height = Height,
            Components =
            {
                new RoundedImage
                {
                    Gradient = new(Theme.Cloth, Theme.ClothDeep),
                    Radius = Theme.Radius.Popup,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    Shadow = Theme.Lifted,
                },
                panel,
            },
            Children =
            {
                Pattern(),
                picture,
                new Column("Lines", alignment: Alignment.MiddleLeft)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        Line("Name", name, changeLogin),
                        Line(
                            "Country",
                            new Icon("country", Theme.BrassLight, Theme.IconSize.Small),
                            new Words("Name", profile.headerCountry)
                        ),
                        Line("Number", new Words("Text", Theme.Body2, Theme.Mist, wraps: true) { Component = profile.playerNumber }, copy),
                    },
                },
            },
        };
        return new Column("Profile") { ExpandsWidth = true, Children = { card, room } };
    }

    static GenericButton Small(string name, string icon) =>
        new IconButton(name, icon)
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.BrassLight),
            IconSize = Theme.IconSize.Small,
            Width = SmallButton,
            Height = SmallButton,
        };

    /// <summary>
    /// The renderer hides the line of the country or the number through the parent of its text, so
    /// the text has to stay a direct child of this row. Icon and copy button then vanish along with
    /// it.
    /// </summary>
    static SceneObject Line(string name, SceneObject first, SceneObject second) =>
        new Row(name, Theme.Space.BetweenTargets)
        {
            Components = { new LayoutElement { MinHeight = LineHeight } },
            Children = { first, second },
        };

    /// <summary>
    /// Added as the card's first child, so that picture and lines are drawn over it. It ignores the
    /// layout and fills the card, since the row would otherwise give it a place beside the picture,
    /// and it takes no rays, so presses go past it.
    /// </summary>
    static SceneObject Pattern()
    {
        var pattern = new SceneObject("Pattern")
        {
            Components =
            {
                new RoundedImage
                {
                    Sprite = Resources.Load<Sprite>("Patterns/stars-fading"),
                    Radius = Theme.Radius.Popup,
                    Color = Theme.Ivory.WithAlpha(23),
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        pattern.Transform.Fill();
        return pattern;
    }

    static void CopyNumber()
    {
        // A missing user or number gives an empty string, as the clipboard is handed text and not
        // null.
        GameHost.Current.Window.Clipboard = SignedIn.User?.player_number ?? "";
        ToastMessage.ToastAMessage(I18n.T("copy.clipboard"), yStartPosition: 50);
    }
}
