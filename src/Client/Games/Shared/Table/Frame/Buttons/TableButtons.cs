namespace Quorzel;

/// <summary>Shows those buttons below it that have something behind them. "change:buttons" has it look again.</summary>
sealed class TableButtons : StateWidget
{
    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:players_info", "change:gs:watchers_info", "change:gs:show_report_button", "change:buttons"];

    /// <summary>A recorded game is only looked at.</summary>
    public bool AreForPlay { get; init; }

    /// <summary>Where fewer share the row, each is only as wide as among so many.</summary>
    public int Fewest { get; init; }

    /// <summary>Where more would share it, those that give way are left out.</summary>
    public int Most { get; init; } = int.MaxValue;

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
        foreach (var child in Object.Children.Where(child => child.ActiveSelf && child.Get<TableButton>() is { GivesWay: true }).ToArray())
            child.SetActive(Object.Children.Count(other => other.ActiveSelf) <= Most);
        if (Fewest > 0 && Object.Get<HorizontalGroup>() is { } row)
        {
            var missing = Math.Max(0, Fewest - Object.Children.Count(child => child.ActiveSelf));
            row.Padding = new(missing * (Transform.Size.X + row.Spacing) / Fewest / 2, 0);
        }
    }
}
