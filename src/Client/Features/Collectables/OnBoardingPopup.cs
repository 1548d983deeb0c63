using System.Numerics;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

public class OnBoardingPopupParameters
{
    /// <summary>What the mascot points at.</summary>
    public Transform? Parent { get; set; }
    /// <summary>A term, like the title.</summary>
    public string? ToolTipMessage { get; set; }
    public string? Title { get; set; }
    public OnBoardingPopup.KelvoOrientation Orientation { get; set; }
    public Vector2 ToolTipPosition { get; set; }
    public Vector2 Offset { get; set; }
    public bool Closeable { get; set; }
    public bool Flipped { get; set; }
    public bool WithBackground { get; set; }
    public bool InverseTooltip { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>The mascot points at something and explains it.</summary>
public sealed class OnBoardingPopup : PopupRenderer<OnBoardingPopupParameters>
{
    public enum KelvoOrientation { Left, Right, Center, InverseRight }
}
