namespace Quorzel.Interface;

/// <summary>A star on the way of a <see cref="ProgressBar"/>, with what waits there.</summary>
sealed class Milestone : KitObject
{
    const float Size = 80,
        IconSize = 34,
        LabelDrop = 68;

    public Milestone()
        : base("Milestone")
    {
        var label = Theme.Caption2.Label(Theme.Mist);
        label.Wraps = false;
        var (rim, face, icon) = (Star(Theme.Line, Size), Star(Theme.Dusk, Size - 6), new Icon("gifts", Theme.BrassLight, IconSize));
        Object.ActiveSelf = false;
        Transform.Size = new(Size);
        Components.Add(new LayoutElement { IgnoresLayout = true });
        Components.Add(
            new MilestoneMark
            {
                rim = rim,
                face = face,
                icon = icon.Image,
                label = label,
            }
        );
        Children.Add(rim.Object);
        Children.Add(face.Object);
        Children.Add(icon);
        Children.Add(new Words("Label", label) { Transform = { AnchoredPosition = new(0, -LabelDrop), Size = new(0, 40) } });
    }

    static Image Star(SkiaSharp.SKColor color, float size)
    {
        var star = new Image
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            Color = color,
            TakesRays = false,
        };
        _ = new SceneObject("Star") { Transform = { Size = new(size) }, Components = { star } };
        return star;
    }
}

/// <summary>For code: `bar.Component.Milestones[0].Get&lt;MilestoneMark&gt;()!.Show("100", isReached: true)`.</summary>
sealed class MilestoneMark : Component
{
    public Image? rim,
        face,
        icon;
    public Label? label;

    public void Show(string prize, bool isReached)
    {
        label!.Text = prize;
        (label.Color, label.IsBold) = isReached ? (Theme.Ivory, true) : (Theme.Mist, false);
        rim!.Color = isReached ? Theme.Night : Theme.Line;
        face!.Color = isReached ? Theme.Brass : Theme.Dusk;
        icon!.Color = isReached ? Theme.Ink : Theme.BrassLight;
        icon.Sprite = Icon.Load(isReached ? "check" : "gifts");
    }
}
