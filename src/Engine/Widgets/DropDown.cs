namespace Quorzel.Engine;

/// <summary>Shows the chosen one of several texts, and at a click the list to choose from. A press elsewhere closes it. The arrow keys choose, too.</summary>
public class DropDown : Control, IClickHandler, ISelectHandler, IKeyHandler
{
    readonly List<SceneObject> rows = [];

    [Copied]
    List<string> options = [];

    [Copied]
    int current;

    /// <summary>The label of the choice, which is also its text.</summary>
    public IText? Caption { get; set; }

    /// <summary>What a click shows: a hidden child, laid out as it should look when open.</summary>
    public SceneObject? List { get; set; }

    /// <summary>The pattern of a row, somewhere in the list, with a label and a button.</summary>
    public SceneObject? Row { get; set; }

    /// <summary>Setting other options keeps the choice's index where it still exists.</summary>
    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = [.. value];
            Close();
            current = Math.Clamp(current, 0, Math.Max(0, options.Count - 1));
            Show();
        }
    }

    /// <summary>The index of the choice. Setting another one raises <see cref="ValueChanged"/>.</summary>
    public int Value
    {
        get => current;
        set
        {
            if (Store(value))
                ValueChanged.Raise(current);
        }
    }

    public UiEvent<int> ValueChanged { get; set; } = [];

    public bool IsOpen => List.OrNull() is { ActiveSelf: true };

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Left || !IsInteractable)
            return;
        if (IsOpen)
            Close();
        else
            Open();
    }

    public void OnDeselect() => Close();

    public void OnKey(Key key, KeyModifiers modifiers)
    {
        var step = key switch
        {
            Key.Up => -1,
            Key.Down => 1,
            _ => 0,
        };
        if (step == 0 || !IsInteractable || options.Count == 0)
            return;
        var left = current;
        Value += step;
        if (!IsOpen)
            return;
        // A row shows whether it is chosen once it is enabled.
        foreach (var row in (ReadOnlySpan<SceneObject>)[rows[left], rows[current]])
        {
            row.SetActive(false);
            row.SetActive(true);
        }
        RevealChoice();
    }

    public void Open()
    {
        if (IsOpen || List.OrNull() is not { } list || Row.OrNull() is not { } pattern)
            return;
        pattern.SetActive(false);
        for (var i = 0; i < options.Count; i++)
            rows.Add(MakeRow(pattern, i));
        Canvas.Raise(list);
        list.SetActive(true);
        Selection.Current = Object;
        RevealChoice();
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        List!.SetActive(false);
        foreach (var row in rows)
            row.Destroy();
        rows.Clear();
    }

    protected override void WhenCreated()
    {
        List.OrNull()?.SetActive(false);
        Show();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Close();
    }

    SceneObject MakeRow(SceneObject pattern, int index)
    {
        var row = pattern.Copy();
        row.SetActive(true);
        if (row.GetInChildren<IText>(includeInactive: true) is { } label)
            label.Text = options[index];
        row.GetOrAdd<Button>()
            .Clicked.AddListener(() =>
            {
                Close();
                Value = index;
            });
        return row;
    }

    void RevealChoice()
    {
        if (rows.ElementAtOrDefault(current) is { } row)
            row.GetInParents<ScrollView>()?.Reveal(row.Transform);
    }

    bool Store(int value)
    {
        value = options.Count == 0 ? value : Math.Clamp(value, 0, options.Count - 1);
        if (value == current)
            return false;
        current = value;
        Show();
        return HasOwner;
    }

    void Show()
    {
        if (Caption is { } caption)
            caption.Text = current >= 0 && current < options.Count ? options[current] : "";
    }
}
