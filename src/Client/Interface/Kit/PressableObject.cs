namespace Quorzel.Interface;

/// <summary>What all buttons of the kit have: a face that shows their state, and a click.</summary>
abstract class PressableObject : KitObject
{
    /// <summary>Where no layout gives it another.</summary>
    const float UsualWidth = 280;

    protected PressableObject(string name, Surface surface, float height)
        : base(name)
    {
        Components.Add(Background);
        Components.Add(new TransparencyGroup());
        Components.Add(Face);
        Components.Add(Button);
        Components.Add(Room);
        Transform.Size = new(UsualWidth, 0);
        Face.Surface = surface;
        Height = height;
    }

    public Button Button { get; } = new() { Tints = ButtonFace.Tints };

    public UiEvent Clicked => Button.Clicked;

    public bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    public Surface Surface
    {
        get => Face.Surface;
        set => Face.Surface = value;
    }

    public Corners Radius
    {
        get => Background.Radius;
        set => Background.Radius = value;
    }

    /// <summary>Held by the layout; outside one, give the <see cref="KitObject.Transform"/> a size.</summary>
    public float Height
    {
        get => Room.MinHeight;
        set
        {
            Room.Height = value;
            Transform.Size = Transform.Size with { Y = value };
        }
    }

    public float Width
    {
        get => Room.MinWidth;
        set
        {
            Room.Width = value;
            Transform.Size = Transform.Size with { X = value };
        }
    }

    protected RoundedImage Background { get; } = new() { Radius = Theme.Radius.Button };

    protected ButtonFace Face { get; } = new();

    protected LayoutElement Room { get; } = new() { FlexibleWidth = 0, FlexibleHeight = 0 };
}
