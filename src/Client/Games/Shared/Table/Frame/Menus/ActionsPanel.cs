namespace Quorzel;

/// <summary>The last button below the hand: what players do at a table besides playing.</summary>
public sealed class ActionsPanel : MenuListClicker
{
    public override string Icon => "more";

    public override string Term => "ingame.more";

    public override bool IsOffered => !GameStore.IsMoreButtonHide();

    protected override double? StaysOpen => null;
}
