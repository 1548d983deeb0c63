namespace Quorzel.Interface;

/// <summary>A row of an <see cref="ItemList{TItem, TRow}"/>: its template, and how an item is shown in it.</summary>
interface IRow<in TItem> : ITemplate
{
    void Show(TItem item);
}

/// <summary>The plain list: rows of one kind, each for one item of <see cref="Data"/>.</summary>
sealed class ItemList<TItem, TRow> : RecyclingList<ListParameters, ItemRow<TRow>>
    where TRow : Component, IRow<TItem>
{
    public ItemList()
    {
        Data = new(this);
        Parameters.Template = TRow.Build();
    }

    public ListData<TItem> Data { get; }

    protected override void UpdateViewsHolder(ItemRow<TRow> holder) => holder.Row.Show(Data[holder.ItemIndex]);
}

sealed class ItemRow<TRow> : RowHolder
    where TRow : Component
{
    public TRow Row { get; private set; } = null!;

    protected override void CollectViews() => Row = Root.Get<TRow>()!;
}
