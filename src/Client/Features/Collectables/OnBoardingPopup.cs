/*
 * Lets a mascot explain something in a speech bubble while a hand points at a target on the
 * screen. Build makes the hand and the tooltip, and OnPopupLoaded fills them from the parameters,
 * places them and starts the nodding. LateStep then keeps the hand on the target, which may move,
 * and dismisses the popup once the target is destroyed or inactive. It also decides whether the
 * target is lifted above the dark, depending on which popup is on top.
 */
using System.Numerics;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.OnBoardingPopup>("Prefabs/Popups/Collectables/OnBoardingKelvo")]

namespace Quorzel.Collectables;

public class OnBoardingPopupParameters
{
    /// <summary>What the mascot points at.</summary>
    public Transform? Parent { get; set; }

    /// <summary>A term, like the title.</summary>
    public string? ToolTipMessage { get; set; }
    public string? Title { get; set; }
    public OnBoardingPopup.KelvoOrientation Orientation { get; set; }
    /// <summary>
    /// The tooltip goes to this position plus Offset; the target's position plays no part in it.
    /// </summary>
    public Vector2 ToolTipPosition { get; set; }
    /// <summary>
    /// Added to the hand's position and the tooltip's alike, so changing it moves both.
    /// </summary>
    public Vector2 Offset { get; set; }
    public bool Closeable { get; set; }
    public bool Flipped { get; set; }
    public bool WithBackground { get; set; }
    public bool InverseTooltip { get; set; }
    public Action? ShowAction { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>The mascot's hand points at something, while he explains it.</summary>
public sealed class OnBoardingPopup : PopupRenderer<OnBoardingPopupParameters>, ITemplate
{
    const float BubbleWidth = 700,
        MascotWidth = 190,
        MascotHeight = 250,
        HandWidth = 130,
        HandHeight = 200,
        Nod = 16,
        TipSize = 34;

    /// <summary>
    /// Turns of the hand in degrees. An orientation without an entry here makes GetValues throw, so
    /// a new enum value needs one too.
    /// </summary>
    static readonly Dictionary<KelvoOrientation, Vector3> turns = new()
    {
        [KelvoOrientation.Left] = new(0, 0, -30),
        [KelvoOrientation.Right] = new(0, 0, 30),
        [KelvoOrientation.Center] = new(0, 180, 0),
        [KelvoOrientation.InverseRight] = new(0, 0, 155),
    };

    Action? dismissAction;
    Transform? target;
    Vector3 fromTarget;
    /// <summary>
    /// Set once on loading. It tells a target that has since been destroyed, which also compares
    /// equal to null, from a popup that never had one and must stay open.
    /// </summary>
    bool isPointing;

    public enum KelvoOrientation
    {
        Left,
        Right,
        Center,
        InverseRight,
    }

    public required Transform Hand { get; init; }
    public required Transform Tooltip { get; init; }
    public required LocalizedText Title { get; init; }
    public required LocalizedText Text { get; init; }

    public static SceneObject Build()
    {
        var (title, text) = (new LocalizedText(), new LocalizedText());
        // The pivot is the middle of the upper edge, so turning and flipping leave that point
        // where LateStep puts it.
        var hand = new SceneObject("Hand")
        {
            Transform = { Size = new(HandWidth, HandHeight), Pivot = new(0.5f, 1) },
            Children = { Picture("Finger", "Marks/pointing-hand", HandWidth, HandHeight) },
        };
        // A square of 34 turned by 45 degrees is about 48 from corner to corner. In the bubble's
        // own colour, only the corner that stands out over the edge shows, as the tip of the
        // bubble. It ignores the layout, or the column would place it like a line of text.
        var tip = new SceneObject("Tip")
        {
            Transform = { Size = new(TipSize), Angle = 45 },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = 6,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        var bubble = new Column("Bubble", 8)
        {
            Padding = new(Theme.Space.InsideWide, 28),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = Theme.Radius.Panel,
                    Shadow = Theme.Lifted,
                    TakesRays = false,
                },
                new LayoutElement { PreferredWidth = BubbleWidth, FlexibleWidth = 0 },
            },
            Children =
            {
                tip,
                new Words("Title", Theme.Title2, Theme.Light.Title, wraps: true) { Component = title },
                new Words("Text", Theme.Body1, Theme.Ink, wraps: true) { Component = text },
            },
        };
        // The fitter sizes the row to the mascot and the bubble, so a longer text makes the
        // tooltip larger.
        var tooltip = new Row("Tooltip", 28, Alignment.MiddleCenter)
        {
            Components =
            {
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { Picture("Mascot", "Collectables/guide-glad", MascotWidth, MascotHeight), bubble },
        };
        var guide = new SceneObject("Guide")
        {
            Components =
            {
                new OnBoardingPopup
                {
                    Hand = hand.Transform,
                    Tooltip = tooltip.Transform,
                    Title = title,
                    Text = text,
                },
            },
            Children = { hand, tooltip },
        };
        guide.Transform.Fill();
        return guide;
    }

    public static Vector3 GetValues(KelvoOrientation orientation) => turns[orientation];

    public override void OnPopupLoaded(OnBoardingPopupParameters parameters)
    {
        dismissAction = parameters.DismissAction;
        Say(Title, parameters.Title);
        Say(Text, parameters.ToolTipMessage);
        (target, fromTarget) = (parameters.Parent, new(parameters.Offset, 0));
        isPointing = target != null;
        Hand.LocalScale = new(parameters.Flipped ? -1 : 1, 1, 1);
        Hand.EulerAngles = GetValues(parameters.Orientation);
        // Puts the hand in place at once instead of leaving it for a later step. A target that is
        // already inactive gets the popup dismissed right here.
        LateStep();
        // The picture inside the hand nods, not the hand itself, whose position LateStep keeps
        // setting and would take back. As a child it also nods along the hand's turned direction.
        var finger = Hand.Object.Children[0].Transform;
        finger.AnchoredMoveYTo(finger.AnchoredPosition.Y - Nod, 0.6).Ease(Ease.InOutSine).Loop(thereAndBack: true);
        // With the pivot on the lower edge, the tooltip extends upwards from its position.
        if (parameters.InverseTooltip)
            Tooltip.Pivot = new(0.5f, 0);
        Tooltip.Position = new Vector3(parameters.ToolTipPosition, 0) + fromTarget;
        // He stands where reading begins, and the bubble's tip with him.
        var tip = Tooltip.Object.FindDeepChild("Tip")!.Transform;
        // Both anchors sit halfway up one side edge of the bubble: the left one at 0, or the right
        // one at 1 for languages read from right to left. The zero offset set next leaves the tip
        // right on that edge.
        tip.AnchorMin = tip.AnchorMax = new(I18n.IsCurrentLangRTL() ? 1 : 0, 0.5f);
        tip.AnchoredPosition = default;
        parameters.ShowAction?.Invoke();
    }

    /// <summary>The screen may still be on its way. Once it is left, there is nothing to press any more.</summary>
    protected override void LateStep()
    {
        if (isPointing && (target == null || !target.Object.IsActive))
        {
            // The mascot may be open or still waiting its turn, so both are cleared.
            PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup);
            PopupsScheduler.DismissInQueue(CollectablesPopupsHelper.MascotPopup);
            return;
        }
        // Without a target the hand stands at the offset, counted from the origin.
        Hand.Position = (target == null ? default : target.Position) + fromTarget;
        LiftTarget(PopupsScheduler.TopPopupId is null or CollectablesPopupsHelper.MascotPopup);
    }

    /// <summary>What is lifted out of the dark would lie over a popup that opens later, too.</summary>
    void LiftTarget(bool isLifted)
    {
        // Canvases on other sorting layers are left alone, since their sorting does not belong to
        // the lightbox.
        if (target != null && target.Object.Get<Canvas>() is { SortingLayer: SortingLayer.Lightbox } canvas)
            canvas.OverridesSorting = isLifted;
    }

    public override void OnPopupDismissed()
    {
        // LateStep may have lowered the target under another popup; this raises it again before
        // the mascot is gone.
        LiftTarget(true);
        dismissAction?.Invoke();
    }

    static void Say(LocalizedText text, string? term)
    {
        // An empty or null term hides the text's object, so a bubble may have just a title or just
        // a text.
        text.Object.SetActive(!string.IsNullOrEmpty(term));
        if (string.IsNullOrEmpty(term))
            return;
        text.Term = term;
        text.Object.Get<Label>()!.Alignment = I18n.CurrentFamilyLanguage() == "ar" ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;
    }

    /// <summary>
    /// The minimum sizes keep a layout such as the tooltip's row from squeezing the picture.
    /// </summary>
    static SceneObject Picture(string name, string file, float width, float height) =>
        new(name)
        {
            Transform = { Size = new(width, height) },
            Components =
            {
                new Image
                {
                    Sprite = Resources.Load<Sprite>(file),
                    KeepsProportions = true,
                    TakesRays = false,
                },
                new LayoutElement { MinWidth = width, MinHeight = height },
            },
        };
}
