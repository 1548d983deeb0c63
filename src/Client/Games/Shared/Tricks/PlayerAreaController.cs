namespace Quorzel;

/// <summary>The player's own score of the hand, while one is played.</summary>
public abstract class PlayerAreaController : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state"];

    public required SceneObject scoreOnly { get; init; }

    public override void Change() => scoreOnly.SetActive(GameStore.InState("in_hand"));
}
