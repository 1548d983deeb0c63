using Quorzel.Interface;

namespace Quorzel;

/// <summary>The picture of a club: `new ClubPicture(112)`, then `picture.Component.UpdateClubAvatar(club.avatar)`.</summary>
sealed class ClubPicture : Artwork
{
    const float Rounding = 6;

    public ClubPicture(float size, string name = "ClubLogo")
        : base(
            name,
            new RoundedImage
            {
                KeepsProportions = true,
                Radius = size / Rounding,
                TakesRays = false,
            },
            size
        ) => Components.Add(Component = new() { avatarImage = Image });

    public ClubLogo Component { get; }
}

/// <summary>Shows which club it is, and may lead there.</summary>
public sealed class ClubLogo : Component
{
    public required Image avatarImage { get; init; }

    /// <summary>What opens the club, if anything does.</summary>
    public QuorzelGenericButton? button { get; set; }

    long gID;
    string? _lastAvatar;

    /// <summary>A picture that comes after a later one was asked for is dropped.</summary>
    public void UpdateClubAvatar(string? avatar)
    {
        if (_lastAvatar == avatar && avatarImage.Sprite != null)
            return;
        _lastAvatar = avatar;
        avatarImage.Sprite = Resources.Load<Sprite>("Clubs/club");
        if (avatar is not (null or "" or "false" or "False"))
        {
            ImageLoader.LoadSprite(avatar, sprite =>
            {
                if (this != null && _lastAvatar == avatar)
                    avatarImage.Sprite = sprite;
            });
        }
    }

    /// <summary>Shows a picture that is not on the server yet.</summary>
    public void UpdateClubAvatar(Texture texture)
    {
        _lastAvatar = null;
        avatarImage.Sprite = new Sprite(texture);
    }

    public void MarkClubAsDeleted(bool state) => avatarImage.Color = state ? DesignConsts.GRAY2 : DesignConsts.WHITE;

    public void SetButtonFunction(long clubId)
    {
        gID = clubId;
        button.OrNull()?.OnClick(GoToClub);
    }

    public void GoToClub() => ClubsActions.GoToClub(gID);
}
