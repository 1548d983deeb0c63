namespace Quorzel;

/// <summary>Turns a screen that was laid out for reading from the left, when it is first shown.</summary>
public sealed class RTLOnEnable : Component
{
    public bool reverseTexts = true;
    public bool reverseRichTexts;
    public bool reverseRichTexts_Midline;

    /// <summary>In the end aligns every rich label to the upper right.</summary>
    public bool rightToLeftRichTexts;

    /// <summary>Leaves the component's own object as it is.</summary>
    public bool ignoreReverse;
    public bool reverseLayout;
    public bool reverseImage;
    public List<VerticalGroup> reversedVerticalLayouts = [];
    public List<HorizontalGroup> reversedHorizontalLayouts = [];

    /// <summary>Buttons whose label stays readable.</summary>
    public List<Component> quorzelButtons = [];

    [Copied]
    bool isReversed;

    public void Reverse()
    {
        if (!I18n.IsCurrentLangRTL())
            return;
        if (!ignoreReverse)
            Mirror.FlipToUnitHeight(this);
        if (reverseTexts)
            ReverseTexts();
        if (reverseRichTexts)
        {
            foreach (var label in Object.GetAllInChildren<RichLabel>(includeInactive: true))
            {
                Mirror.FlipToUnitHeight(label);
                Mirror.Align(label, reverseRichTexts_Midline);
            }
        }
        if (reverseImage)
            Object.GetAllInChildren<Image>(includeInactive: true).ForEach(Mirror.FlipToUnitHeight);
        if (reverseLayout)
        {
            Object.GetAllInChildren<HorizontalGroup>().ForEach(Turn);
            Object.GetAllInChildren<VerticalGroup>().ForEach(Turn);
        }
        reversedVerticalLayouts.ForEach(Turn);
        reversedHorizontalLayouts.ForEach(Turn);
        if (rightToLeftRichTexts)
            Object.GetAllInChildren<RichLabel>(includeInactive: true).ForEach(label => label.Alignment = TextAlignment.TopRight);
    }

    protected override void WhenEnabled()
    {
        // Shown again, it is turned already.
        if (!isReversed)
            Reverse();
        isReversed = true;
    }

    void ReverseTexts()
    {
        foreach (var label in Object.GetAllInChildren<Label>(includeInactive: true))
        {
            Mirror.FlipToUnitHeight(label);
            Mirror.Align(label);
        }
        foreach (var button in quorzelButtons)
            Mirror.FlipButton(button, Mirror.FlipToUnitHeight);
    }

    static void Turn(LayoutGroup group)
    {
        Mirror.FlipToUnitHeight(group);
        Mirror.Align(group);
    }
}
