[assembly: GameModule<Quorzel.Tarneeb400>(Colour = 0xFF8C5C12)]

namespace Quorzel;

/// <summary>Hearts are always trump, so nobody announces them.</summary>
public sealed class Tarneeb400 : TarneebSyrian41
{
    public override IEnumerable<TableChoice> Choices => [new("final_score", 41, 31) { Otherwise = 31 }];

    public override string ContractTerm => "ingame.popups.final_score";

    /// <summary>What the game goes up to.</summary>
    public override string? FixedContract => GameStore.Read("game_options.final_score").ToText();

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(true);
        PlayBid();
    }

    public override void ActionBubble() => ShowBids();
}
