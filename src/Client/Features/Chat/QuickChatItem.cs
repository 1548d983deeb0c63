using Quorzel.Interface;

namespace Quorzel;

/// <summary>An emote or a phrase that can be at hand at every table. Another one may be put into its place.</summary>
abstract class QuickChatItem : GenericButton
{
    readonly Wobble wobble;

    protected QuickChatItem(string name, Wobble wobble)
        : base(name)
    {
        this.wobble = wobble;
        Components.Add(wobble);
        (Surface, Padding) = (Theme.Row, default);
    }

    public bool IsChosen
    {
        set => Surface = value ? Theme.ChosenRow : Theme.Row;
    }

    public bool Wobbles
    {
        set => wobble.IsOn = value;
    }

    /// <summary>Says why if not.</summary>
    public virtual bool MayBeChosen() => true;

    /// <summary>Shows what the others at the table will see.</summary>
    public virtual void Play() { }

    /// <param name="former">An empty place, if it is none of both.</param>
    public abstract void TakePlaceOf(QuickChatItem former);
}
