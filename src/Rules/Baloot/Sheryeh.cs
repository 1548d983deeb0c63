namespace Quorzel.Rules.Baloot;

public enum Sheryeh
{
    /// <summary>No trump.</summary>
    Sun,

    /// <summary>One suit is trump.</summary>
    Hokm,

    /// <summary>No trump either, but every suit ranks and counts as if it were.</summary>
    Tito,
}
