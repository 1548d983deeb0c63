using Quorzel.Interface;

namespace Quorzel;

public sealed class QuorzelGenericRadioButton : OptionButtons
{
    /// <summary>The label of the chosen option is bold, and its ring brass.</summary>
    public TextLabel[] labels = [];
    public RoundedImage[] rings = [];

    protected override void Restyle(float seconds)
    {
        for (var i = 0; i < labels.Length; i++)
            labels[i].IsBold = i == currentIndex;
        for (var i = 0; i < rings.Length; i++)
            rings[i].OutlineColor = i == currentIndex ? Theme.Brass : Theme.Mist;
    }
}
