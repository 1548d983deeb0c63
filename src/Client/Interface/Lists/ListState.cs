namespace Quorzel.Interface;

/// <summary>Shows what stands in place of a list's rows: that they are on their way, or that there are none.</summary>
sealed class ListState : Component
{
    [Copied]
    bool isLoading;

    public required RecyclingList List { get; set; }

    public SceneObject? Loading { get; set; }

    public SceneObject? Empty { get; set; }

    /// <summary>To be set when items are asked for. Any answer ends it, also one without items.</summary>
    public bool IsLoading
    {
        get => isLoading;
        set
        {
            isLoading = value;
            Show();
        }
    }

    protected override void WhenCreated()
    {
        List.Filled += Told;
        // Whoever is around the list may have filled it already.
        if (List.IsFilled)
            isLoading = false;
    }

    protected override void WhenEnabled()
    {
        List.Settings.BeginsAtRight = ReadingOrder.BeginsAtRight(Transform);
        Show();
    }

    void Told() => IsLoading = false;

    void Show()
    {
        Loading.OrNull()?.SetActive(isLoading && List.ItemsCount == 0);
        Empty.OrNull()?.SetActive(List.IsFilled && !isLoading && List.ItemsCount == 0);
    }
}
