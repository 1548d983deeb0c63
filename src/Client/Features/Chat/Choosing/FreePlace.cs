using Quorzel.Interface;

namespace Quorzel;

/// <summary>Room for something more to be at hand.</summary>
sealed class FreePlace : QuickChatItem
{
    public FreePlace(string icon)
        : base("Free", new() { Angle = 2 }) => (Surface, Icon, IconColor) = (Theme.Panel, icon, Theme.Mist);

    public override void TakePlaceOf(QuickChatItem former) { }
}
