namespace Quorzel;

/// <summary>Shows those buttons below it that have something behind them. "change:buttons" has it look again.</summary>
sealed class TableButtons : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info", "change:gs:watchers_info", "change:buttons"];

    /// <summary>A recorded game is only looked at.</summary>
    public bool AreForPlay { get; init; }

    public override void Change()
    {
        foreach (var child in Object.Children)
        {
            if (child.Get<TableButton>() is not { } button)
                continue;
            child.SetActive(button.IsOffered && !(AreForPlay && GameStore.recording));
            if (child.ActiveSelf)
                button.Change();
        }
    }
}
