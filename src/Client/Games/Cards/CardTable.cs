namespace Quorzel;

/// <summary>The parts of a card table, for the templates of games.</summary>
public static class CardTable
{
    /// <summary>All cards of the table. Stacks take them from here.</summary>
    public static SceneObject Pool() => new("Cards") { Components = { new CardsController() } };

    /// <summary>The player's own hand.</summary>
    public static SceneObject MyHand() => Stack("stack_p_0", "PlayerStack", StacksType.PlayerStack);

    /// <summary>The hand of another seat, closed.</summary>
    public static SceneObject Fan(int screenSeat) => Stack($"stack_p_{screenSeat}", "", StacksType.NewCircleStacker);

    /// <summary>Where the trick gathers.</summary>
    public static SceneObject Trick() => new("sane_table") { Tag = "SaneTable", Components = { new SaneTableController() } };

    static SceneObject Stack(string name, string tag, StacksType type) => new(name)
    {
        Tag = tag,
        Components = { new BoxCollider(), new StackMarkerBounds(), new StackSortingController { stackType = type } },
    };
}
