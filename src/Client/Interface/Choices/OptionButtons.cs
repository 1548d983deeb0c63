namespace Quorzel;

/// <summary>Options of which one is chosen: a mark glides from one to the other.</summary>
public abstract class OptionButtons : Component
{
    public Button[] segmentButtons = [];
    public float transitionSpeed = 0.2f;

    /// <summary>The mark. It lies on the chosen option, below what that shows.</summary>
    public Transform? toggle;

    [Copied]
    int chosen;

    /// <summary>Setting it shows the choice at once, and tells nobody.</summary>
    public int currentIndex
    {
        get => chosen;
        set => SwitchToggleDesign(value, force: true);
    }

    /// <param name="callBack">Told only when the choice is another one.</param>
    public void SwitchToggleDesign(int index, bool force = false, Action<int>? callBack = null)
    {
        if (index != chosen)
        {
            chosen = index;
            callBack?.Invoke(index);
        }
        if (!HasOption(index))
            return;
        PutMark(index, keepsPlace: true);
        if (force)
            toggle!.LocalPosition = default;
        else
            toggle!.LocalMoveTo(default, transitionSpeed);
        Restyle(transitionSpeed);
    }

    /// <summary>Binds the options that are seen now. They are numbered as they are seen.</summary>
    /// <param name="callBack">Told the number of the new choice, or −1 if clicks choose nothing.</param>
    /// <param name="shouldToggle">Whether a click chooses.</param>
    public void OnValueChange(Action<int>? callBack = null, bool shouldToggle = true)
    {
        var number = 0;
        foreach (var button in segmentButtons)
        {
            if (!button.Object.IsActive)
                continue;
            var index = number++;
            button.Clicked.RemoveAll();
            button.Clicked.AddListener(() =>
            {
                if (shouldToggle)
                    SwitchToggleDesign(index, callBack: callBack);
                else
                    callBack?.Invoke(-1);
            });
        }
    }

    public void DisableOptionAtIndex(int index) => segmentButtons[index].Object.SetActive(false);

    public void EnableOptionAtIndex(int index) => segmentButtons[index].Object.SetActive(true);

    /// <summary>The choice that a template begins with.</summary>
    internal void Begin(int index)
    {
        chosen = index;
        PutMark(index, keepsPlace: false);
        Restyle(0);
    }

    protected virtual bool HasOption(int index) => segmentButtons.ElementAtOrDefault(index) != null;

    /// <summary>Shows in the options themselves which one is chosen.</summary>
    protected virtual void Restyle(float seconds) { }

    void PutMark(int index, bool keepsPlace)
    {
        toggle!.Object.SetParent(segmentButtons[index].Object, keepsPlace);
        toggle.Object.SetAsFirstSibling();
    }
}
