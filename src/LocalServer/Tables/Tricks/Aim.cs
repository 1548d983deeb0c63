namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>How many of the tricks to come a player wants.</summary>
readonly record struct Aim(int Tricks)
{
    public static readonly Aim Take = new(int.MaxValue);
    public static readonly Aim Avoid = new(0);

    /// <param name="missing">May be below 0 for whoever has too many already.</param>
    public static Aim Exactly(int missing) => new(Math.Max(0, missing));
}
