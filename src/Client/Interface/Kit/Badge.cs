namespace Quorzel.Interface;

/// <summary>A count in the upper corner of a button, hidden while it is 0: `new IconButton("Chat", "chat") { Children = { unread } }`.</summary>
sealed class Badge : KitObject
{
    public Badge(string name = "Badge") : base(name)
    {
        var label = Theme.Caption2.Label(Theme.Ivory);
        label.IsBold = true;
        label.Wraps = false;
        Component = new CountBadge { label = label };
        Object.ActiveSelf = false;
        Transform.Size = new(CountBadge.Height);
        Components.Add(new RoundedImage
        {
            Color = Theme.Buttons.Red.Top,
            Radius = Corners.Pill,
            OutlineColor = Theme.Night,
            OutlineWidth = 4,
            TakesRays = false,
        });
        Components.Add(new LayoutElement { IgnoresLayout = true });
        Components.Add(Component);
        var number = new SceneObject("Number") { Components = { label, new Upright() } };
        number.Transform.Fill();
        Children.Add(number);
    }

    public CountBadge Component { get; }
}
