using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What all rows with a player have: his picture and name, and a press that opens his profile.</summary>
abstract class PlayerRow : Component
{
    const float PictureSize = 108;

    public PlayerPicture Avatar { get; set; } = null!;

    public PlayerName Login { get; set; } = null!;

    public Button Press { get; set; } = null!;

    public virtual void Show(Coplayer player)
    {
        Avatar.Component.SetUser(player);
        Avatar.Component.SetUserStatue(player.online);
        Login.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        EventsManager.Throttle(Press, () => CoplayersHelper.GetUser(player.Id), 500);
    }

    protected static ListRow Frame(string name, PlayerRow row)
    {
        var frame = new ListRow(name) { Height = ListRow.TwoLines, Components = { row } };
        frame.Start = row.Avatar = new(PictureSize);
        frame.Texts.Add(row.Login = new(Theme.Title3, alignment: Alignment.MiddleLeft));
        row.Press = frame.Button;
        return frame;
    }
}
