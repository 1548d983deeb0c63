using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The stations along the scale, and the needle at the one that is set.</summary>
sealed class RadioDial : Component
{
    /// <summary>More names than these would not be read.</summary>
    const int MostNames = 4;

    static readonly SkiaSharp.SKColor Wood = new(0xFF4B3A20),
        Ruby = new(0xFF6E1526);

    public required Transform Needle { get; init; }
    public required SceneObject Names { get; init; }

    readonly List<Label> labels = [];
    int count;

    public void Show(IReadOnlyList<QuorzelRadioStation> stations)
    {
        count = stations.Count;
        if (count > MostNames)
            return;
        foreach (var station in stations)
        {
            var label = Theme.Caption1.Label(Wood);
            label.Wraps = false;
            var place = new System.Numerics.Vector2(PlaceOf(station), 0.5f);
            Names.Children.Add(
                new SceneObject("Name")
                {
                    Transform =
                    {
                        AnchorMin = place,
                        AnchorMax = place,
                        Size = new(Names.Transform.Size.X / count, 48),
                    },
                    Components = { label },
                }
            );
            RunTimeTextFixer.Fix(label, QuorzelRadio.NameOf(station));
            labels.Add(label);
        }
    }

    public void Point(QuorzelRadioStation? station, float seconds)
    {
        if (station is null)
            return;
        for (var i = 0; i < labels.Count; i++)
        {
            labels[i].IsBold = i == station.localId;
            labels[i].Color = i == station.localId ? Ruby : Wood;
        }
        var x = (PlaceOf(station) - 0.5f) * Names.Transform.Size.X;
        if (seconds > 0)
            Needle.AnchoredMoveXTo(x, seconds).Ease(Ease.InOutCubic);
        else
            Needle.AnchoredPosition = Needle.AnchoredPosition with { X = x };
    }

    float PlaceOf(QuorzelRadioStation station) => (station.localId + 0.5f) / count;
}
