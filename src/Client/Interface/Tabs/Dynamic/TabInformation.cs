using SkiaSharp;

namespace Quorzel.Core.DynamicTabController;

/// <summary>What a screen says about one of its tabs.</summary>
public sealed class TabInformation
{
    public string tabKey = "";

    /// <summary>Already translated.</summary>
    public string title = "";

    /// <summary>The template of what the tab shows, if any.</summary>
    public string? templateContentPath;

    /// <summary>Told the key, what was made of the template, and the controller.</summary>
    public Action<string, SceneObject?, DynamicTabController>? onSwitch;
    public bool showActivityIndicatorOnSwitch;
}

/// <summary>A tab as it is on the screen.</summary>
public sealed class UITab(TabInformation tabInformation)
{
    public TabInformation tabInformation = tabInformation;
    public Button? button;
    public IText? text;
}

/// <summary>The title of a tab, whatever kind of label it is.</summary>
public interface IText
{
    Transform transform { get; }

    void SetText(string text);

    Tween DOColor(SKColor endValue, float duration);
}

public sealed class UIText(Label text) : IText
{
    public Transform transform => text.Transform;

    public void SetText(string value) => text.Text = value;

    public Tween DOColor(SKColor endValue, float duration) => text.ColorTo(endValue, duration);
}

public sealed class TMPText(RichLabel text) : IText
{
    public Transform transform => text.Transform;

    public void SetText(string value) => text.Text = value;

    public Tween DOColor(SKColor endValue, float duration) => text.ColorTo(endValue, duration);
}
