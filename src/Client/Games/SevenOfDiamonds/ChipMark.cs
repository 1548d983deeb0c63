using Quorzel.Interface;

namespace Quorzel;

/// <summary>A word in a pill, such as what a hand counts. Without one it is gone.</summary>
sealed class ChipMark : KitObject
{
    const float Height = 52;

    public ChipMark(string name)
        : base(name)
    {
        var text = Theme.ButtonS.Label(Theme.BrassLight);
        text.Wraps = false;
        Transform.Size = new(0, Height);
        Components.Add(Theme.ChosenPill.Image(takesRays: false));
        Components.Add(new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(16, 0) });
        Components.Add(new ContentFitter { Width = Fit.Preferred });
        Components.Add(new LayoutElement { MinHeight = Height });
        Children.Add(new Words("Text", text));
        Object.ActiveSelf = false;
    }

    public void Show(string text) => Show(Object, text);

    /// <summary>In the copy of a row.</summary>
    public static void Show(SceneObject mark, string text)
    {
        mark.SetActive(text != "");
        mark.Find("Text")!.Get<Label>()!.Text = text;
    }
}
