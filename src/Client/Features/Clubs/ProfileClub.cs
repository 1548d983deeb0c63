/*
 * Offers the club as a profile chip with its name, member count and picture, and opens it on a
 * press. Title, Details and Press read Player.group without a check, so they rely on IsOffered
 * being true.
 */
using System.Globalization;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.ProfileClub>(order: 10)]

namespace Quorzel;

/// <summary>A player's club in the profile.</summary>
sealed class ProfileClub : ProfileChip
{
    const string None = "false";

    public override bool IsOffered => Player.group is not null;

    public override string Title => Player.group!.name ?? "";

    public override string Details =>
        I18n.T(
            "clubs.players",
            "VALUE",
            Player.group!.members_count.ToString(CultureInfo.InvariantCulture),
            count: Player.group.members_count
        );

    public override bool LeadsOn => true;

    public override void ShowPicture(Image image)
    {
        // Set first, so it stays when the avatar is null, empty or the text "false".
        image.Sprite = Interface.Icon.Load("clubs");
        if (Player.group is { avatar: { Length: > 0 } and not None and var picture })
            ImageLoader.LoadSpriteToTarget(picture, image);
    }

    public override void Press()
    {
        // A press does nothing while the profile's edit popup is there.
        if (!PopupsScheduler.ContainsPopup("user_profile_edit_page"))
            ClubsActions.GoToClub(Player.group!.id);
    }
}
