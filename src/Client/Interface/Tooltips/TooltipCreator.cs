namespace Quorzel;

/// <summary>Opens a small text beside its object when that is pressed.</summary>
public sealed class TooltipCreator : Component, IPressHandler
{
    public TooltipDir tooltipDir;

    /// <summary>The term of the text.</summary>
    public string localizeKey = "tooltip";

    /// <summary>Moves the bubble along the edge; set both ways it counts for nothing.</summary>
    public TooltipPadding tooltipPadding = new();

    /// <summary>False while the tooltip is there.</summary>
    public bool canTap { get; set; } = true;

    public void OnPointerDown(PointerEvent pointer)
    {
        var side = TooltipPlaces.AsRead(tooltipDir, Transform);
        if (!canTap)
            return;
        canTap = false;
        var tooltip = Resources.Load<Template>("Tooltip/" + side)!.Create(Object);
        TooltipPlaces.Put(tooltip.Transform, side, 0);
        if (tooltipPadding is { xPos: not 0, yPos: not 0 })
            tooltipPadding = new();
        tooltip.Get<TooltipItem>()!.Init(this, tooltipPadding, localizeKey);
    }
}
