namespace Quorzel.Engine;

/// <summary>Fades all on and below its object; groups multiply down the tree. At 0 it is not seen but still takes taps.</summary>
public sealed class TransparencyGroup : Component, IDrawingScope
{
    [Copied]
    float alpha = 1;

    [Copied]
    bool interactable = true;
    TransparencyGroup? outer;

    public float Alpha
    {
        get => alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (alpha == value)
                return;
            alpha = value;
            GameHost.MarkChanged();
        }
    }

    /// <summary>Whether the controls below react.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            ShowControls();
        }
    }

    /// <summary>Whether the graphics below meet the pointer.</summary>
    public bool BlocksRays { get; set; } = true;

    /// <summary>The opacity of this group and all around it, as last drawn.</summary>
    internal float Total { get; private set; } = 1;

    internal void Refresh() => Total = outer is null ? alpha : outer.Total * alpha;

    protected override void WhenEnabled() => ShowControls();

    protected override void WhenDisabled() => ShowControls();

    void ShowControls()
    {
        if (!HasOwner || !Object.IsAlive)
            return;
        foreach (var control in Object.GetAllInChildren<Control>())
            control.ShowState();
    }

    void IDrawingScope.Enter(ref DrawingPlace place, DrawList list)
    {
        outer = place.Transparency;
        place.Transparency = this;
        list.Transparencies.Add(this);
    }
}
