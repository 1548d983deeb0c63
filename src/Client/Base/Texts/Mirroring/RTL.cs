namespace Quorzel;

/// <summary>Turns a screen that was laid out for reading from the left, once, when it is created.</summary>
public sealed class RTL : Component
{
    public bool reverseTexts = true;
    public bool reverseHarfBuzzText;
    public bool reverseRichTexts;
    public bool reverseImage;
    public bool reverseLayout;
    public List<VerticalGroup> reversedVerticalLayouts = [];
    public List<HorizontalGroup> reversedHorizontalLayouts = [];

    /// <summary>Buttons whose label stays readable.</summary>
    public List<Component> quorzelButtons = [];

    /// <summary>What stays as it is, with everything else on the same object.</summary>
    public List<Component> ignoreReversingList = [];

    [Copied]
    bool isReversed;

    public void Reverse()
    {
        if (!I18n.IsCurrentLangRTL())
            return;
        Mirror.Flip(this);
        if (reverseTexts)
            ReverseTexts();
        if (reverseHarfBuzzText)
        {
            foreach (var text in Below<HarfBuzzText>())
            {
                Mirror.Flip(text);
                text.Alignment = text.Alignment.Mirrored();
            }
        }
        if (reverseRichTexts)
        {
            foreach (var label in Below<RichLabel>())
            {
                Mirror.Flip(label);
                Mirror.Align(label, midline: false);
            }
        }
        if (reverseImage)
            Below<Image>().ForEach(Mirror.Flip);
        ReverseLayouts();
    }

    protected override void WhenCreated()
    {
        if (!isReversed)
            Reverse();
        isReversed = true;
    }

    void ReverseTexts()
    {
        foreach (var label in Below<Label>())
        {
            Mirror.Flip(label);
            Mirror.Align(label);
        }
        foreach (var button in quorzelButtons)
            Mirror.FlipButton(button, Mirror.Flip);
    }

    void ReverseLayouts()
    {
        if (reverseLayout)
        {
            foreach (var group in Below<HorizontalGroup>(includeInactive: false))
            {
                Mirror.FlipToUnitHeight(group);
                Mirror.Align(group);
            }
            Below<VerticalGroup>(includeInactive: false).ForEach(Turn);
        }
        reversedVerticalLayouts.ForEach(Turn);
        reversedHorizontalLayouts.ForEach(Turn);

        static void Turn(LayoutGroup group)
        {
            Mirror.Flip(group);
            Mirror.Align(group);
        }
    }

    List<T> Below<T>(bool includeInactive = true)
        where T : Component
    {
        var found = Object.GetAllInChildren<T>(includeInactive);
        found.RemoveAll(item => ignoreReversingList.Exists(kept => kept.Object == item.Object));
        return found;
    }
}
