using Quorzel.Interface;

namespace Quorzel;

/// <summary>While it is held, its popup is gone, and the table below it can be seen.</summary>
sealed class DealPeek : Component, IPressHandler
{
    public required TransparencyGroup Popup { get; init; }

    /// <param name="panel">What is hidden.</param>
    public static SceneObject Build(PopupPanel panel)
    {
        var whole = new TransparencyGroup();
        panel.Components.Add(whole);
        return new GenericButton("Peek")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "eye",
            Term = "deal.peek",
            Type = Theme.ButtonM,
            Height = Theme.ButtonHeight.Small,
            Components = { new DealPeek { Popup = whole } },
        };
    }

    public void OnPointerDown(PointerEvent pointer) => Popup.Alpha = 0;

    public void OnPointerUp(PointerEvent pointer) => Popup.Alpha = 1;

    protected override void WhenDisabled() => Popup.Alpha = 1;
}
