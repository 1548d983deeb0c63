namespace Quorzel.LocalServer.Features;

/// <summary>A picture that clients download when they need it.</summary>
/// <param name="Address">What the client asks for it by.</param>
/// <param name="Label">Its kind, such as "emote" or "card_back".</param>
/// <param name="Draw">Makes the PNG, once.</param>
sealed record ContentPicture(string Address, string Label, Func<byte[]> Draw)
{
    /// <summary>It lies on the table, not in the interface.</summary>
    public bool InWorld { get; init; }
}
