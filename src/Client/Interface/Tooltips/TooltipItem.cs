/*
 * Runs one open tooltip. Init sets the text and places the bubble beside its creator; a later
 * press or the timer then destroys the object, and WhenDestroyed lets the creator open another.
 */
namespace Quorzel;

/// <summary>A tooltip while it is there: until the next press, wherever that is, or for some seconds.</summary>
public sealed class TooltipItem : Component
{
    const double Lifetime = 5;
    const int LineLength = 28;

    /// <summary>
    /// The press that opens the tooltip can still count as down in this frame, and must not close
    /// it in Step.
    /// </summary>
    readonly long openedIn = Time.Frame;

    public TextLabel? localize;
    public TooltipCreator? tooltipCreator;

    public void Init(TooltipCreator objectClicked, TooltipPadding tooltipPadding, string key = "tooltip")
    {
        tooltipCreator = objectClicked;
        localize!.Text = I18n.T(key, LineLength);
        Canvas.Raise(Object);
        // Put reckons with the bubble's size, so the layout has to follow the new text first.
        Layouts.Rebuild(Transform);
        var side = TooltipPlaces.AsRead(objectClicked.tooltipDir, objectClicked.Transform);
        var bubble = Object.Children[0].Transform;
        TooltipPlaces.Put(
            bubble,
            side,
            side is TooltipDir.TooltipTop or TooltipDir.TooltipBottom ? tooltipPadding.xPos : tooltipPadding.yPos
        );
        // Comes after Put, since it corrects the position that it finds.
        TooltipPlaces.KeepInView(bubble);
    }

    protected override void WhenStarted() => CallLater(Object.Destroy, Lifetime);

    protected override void Step()
    {
        if (Pointer.WentDown && Time.Frame != openedIn)
            Object.Destroy();
    }

    protected override void WhenDestroyed()
    {
        if (tooltipCreator != null)
            tooltipCreator.canTap = true;
    }
}
