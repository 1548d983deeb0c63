using Quorzel.Interface;

[assembly: Quorzel.Entry<Quorzel.Look.SamplePoints>(order: 10)]
[assembly: Quorzel.Entry<Quorzel.Look.SampleBox>(order: 20)]
[assembly: Quorzel.Entry<Quorzel.Look.SampleMission>(order: 30)]

namespace Quorzel.Look;

/// <summary>Stands for what features tell at the end of a game, to see that there is room for it.</summary>
abstract class SamplePanel : SummaryPanel
{
    /// <summary>
    /// One static switch for all the panels, off until something sets it.
    /// </summary>
    public static bool AreShown { get; set; }

    /// <summary>
    /// The name of the concrete class, such as "SampleBox", which Build also prints on the panel.
    /// </summary>
    public override string Key => GetType().Name;

    public override bool IsOffered => AreShown;

    public override SceneObject Build() =>
        new("Panel")
        {
            Components =
            {
                Theme.Row.Image(Theme.Radius.Panel),
                new VerticalGroup { Alignment = Alignment.MiddleCenter },
            },
            Children = { new SceneObject("Text") { Components = { Theme.Title1.Label(Theme.BrassLight, Key) } } },
        };
}

sealed class SamplePoints : SamplePanel;

sealed class SampleBox : SamplePanel
{
    public override bool IsTile => true;
}

sealed class SampleMission : SamplePanel
{
    public override bool IsTile => true;

    public override bool GivesWay => true;
}
