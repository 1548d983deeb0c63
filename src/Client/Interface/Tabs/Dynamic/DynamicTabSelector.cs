/*
 * Makes a chip for each tab from named templates and keeps one mark that is reparented from chip
 * to chip. Subclasses supply the chips' parent, the templates and the way the mark travels.
 * ConfigureSelectorOptions has to come before AddTabSelector, because the style, the title fix and
 * the text animation read the stored options. The first AddTabSelector creates the mark;
 * UpdateSelectorToggle and DeSelect then animate it through one shared tween field, so that a new
 * move cancels the last.
 */
namespace Quorzel.Core.DynamicTabController;

/// <summary>What all bars of tabs have in common: chips made of a template, and a mark that goes from one to the next.</summary>
public abstract class DynamicTabSelector : Component, IDynamicTabSelector
{
    const float TransitionSpeed = 0.3f;

    Transform? tabSelectorToggleTransform;
    Tween? motion;

    /// <summary>How the mark gets to another chip.</summary>
    protected enum Way
    {
        Fade,
        Slide,
        Jump,
    }

    protected DynamicTabControllerOptions tabOptions { get; private set; }

    protected abstract Transform ChipParent { get; }

    protected abstract Way ToggleWay { get; }

    /// <summary>The templates of a chip and of the mark, and whether a chip's title is rich.</summary>
    protected abstract (string Chip, string Toggle, bool IsRich) Style { get; }

    public virtual void ConfigureSelectorOptions(DynamicTabControllerOptions options) => tabOptions = options;

    public bool AddTabSelector(UITab tab, Action<string> onSelectorClicked)
    {
        var (key, title) = (tab.tabInformation.tabKey, tab.tabInformation.title);
        var chip = Make(Style.Chip, ChipParent);
        chip.Name = title;
        SizeChip(chip);
        tab.button = chip.GetInChildren<Button>()!;
        // The key was copied above, so a later change of tabKey does not reach this listener.
        tab.button.Clicked.AddListener(() => onSelectorClicked(key));
        tab.text = Style.IsRich
            ? new TMPText(Write(chip.GetInChildren<RichLabel>()!, title, RunTimeTextFixer.Fix))
            : new UIText(Write(chip.GetInChildren<Label>()!, title, RunTimeTextFixer.Fix));
        // Has to be read before the mark is made below: null means that this is the first chip,
        // whose title starts as chosen and which the mark is born in.
        var isFirst = tabSelectorToggleTransform is null;
        AnimateTabSelectorText(tab.text, isFirst);
        if (!isFirst)
            return false;
        tabSelectorToggleTransform = Make(Style.Toggle, chip.Transform).Transform;
        Settle(chip.Transform);
        return true;
    }

    public void AnimateTabSelectorText(IText text, bool selected)
    {
        if (!tabOptions.Has(DynamicTabOptions.DisableSelectionTextScaleAnimation))
            TabTitle.Grow(text.transform, selected, TransitionSpeed);
        text.DOColor(TabTitle.ColorOf(selected), TransitionSpeed);
    }

    public void UpdateSelectorToggle(Transform parent)
    {
        if (tabSelectorToggleTransform is not { } toggle)
            return;
        var mark = toggle.Object.GetOrAdd<TransparencyGroup>();
        motion?.Kill();
        // Fades out for 0.15 s, changes chips while unseen, and fades in for 0.15 s. If the mark
        // already lies in this chip, the code below runs instead and brings its alpha back to 1,
        // as is needed after DeSelect.
        if (ToggleWay == Way.Fade && toggle.Parent != parent)
        {
            motion = Tweens
                .Sequence()
                .Append(mark.FadeTo(0, TransitionSpeed / 2))
                .Call(() => Settle(parent))
                .Append(mark.FadeTo(1, TransitionSpeed / 2));
            return;
        }
        // Settle puts the mark in its new place at once, so the old position is kept here and
        // restored below for the slide to start from.
        var from = toggle.Position;
        Settle(parent);
        if (ToggleWay == Way.Jump)
        {
            mark.Alpha = 1;
            return;
        }
        toggle.Position = from;
        motion = Tweens.Sequence().Append(toggle.LocalMoveTo(default, TransitionSpeed)).Join(mark.FadeTo(1, TransitionSpeed));
    }

    public void DeSelect()
    {
        motion?.Kill();
        // The mark only turns invisible and stays in its chip. Without a mark, motion becomes
        // null.
        motion = tabSelectorToggleTransform
            ?.Object.GetOrAdd<TransparencyGroup>()
            .FadeTo(0, ToggleWay == Way.Jump ? 0 : TransitionSpeed / 2);
    }

    protected virtual void SizeChip(SceneObject chip) { }

    /// <summary>The mark lies behind the title, and is as large as the chip.</summary>
    void Settle(Transform chip)
    {
        var toggle = tabSelectorToggleTransform!;
        // Reparenting comes first, since the sibling order and the filled area are those of the
        // new chip.
        toggle.Object.SetParent(chip.Object, keepWorldPose: false);
        toggle.Object.SetAsFirstSibling();
        toggle.Fill();
    }

    TLabel Write<TLabel>(TLabel label, string title, Action<TLabel, string, bool> fix)
        where TLabel : TextLabel
    {
        if (tabOptions.Has(DynamicTabOptions.DisableTabTitleRTLFix))
            label.Text = title;
        else
            fix(label, title, false);
        return label;
    }

    static SceneObject Make(string template, Transform parent) =>
        Resources.Load<Template>("DynamicTabController/" + template)!.Create(parent.Object);
}
