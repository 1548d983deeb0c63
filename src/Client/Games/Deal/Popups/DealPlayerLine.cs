using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Whom a popup is about.</summary>
sealed class DealPlayerLine : Row
{
    const float PictureSize = 84,
        NameWidth = 260;

    readonly PlayerPicture picture = new(PictureSize);
    readonly PlayerName name = new(Theme.Title3, alignment: Alignment.MiddleLeft) { Transform = { Size = new(NameWidth, 48) } };

    public DealPlayerLine()
        : base("Player", 16)
    {
        Children.Add(picture);
        Children.Add(name);
    }

    /// <param name="seat">The real one.</param>
    public void Show(int seat)
    {
        var player = Json.Read<MinUser>(GameStore.GetPlayer(seat)) ?? new();
        picture.Component.SetUser(player);
        name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
    }
}
