namespace Quorzel.Interface;

/// <summary>A part as large as what it lies in: `new Filling("Veil", image) { Children = { … } }`.</summary>
sealed class Filling : KitObject
{
    public Filling(string name, params ReadOnlySpan<Component> components)
        : base(name)
    {
        Transform.Fill();
        foreach (var component in components)
            Components.Add(component);
    }

    /// <summary>What stays free all round; below 0 it stands out.</summary>
    public float Margin
    {
        init => Transform.Fill(value);
    }
}
