namespace Quorzel;

/// <summary>Shows those buttons below it that have something behind them. "change:buttons" has it look again.</summary>
sealed class TableButtons : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info", "change:buttons"];

    public override void Change()
    {
        foreach (var child in Object.Children)
        {
            if (child.Get<TableButton>() is { } button)
                child.SetActive(button.IsOffered);
        }
    }
}
