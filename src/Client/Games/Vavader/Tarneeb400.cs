[assembly: GameModule<Quorzel.Tarneeb400>(Colour = 0xFF8C5C12)]

namespace Quorzel;

/// <summary>Hearts are always trump, so nobody announces them.</summary>
public sealed class Tarneeb400 : TarneebSyrian41
{
    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(true);
        PlayBid();
    }

    public override void ActionBubble() => ShowBids();
}
