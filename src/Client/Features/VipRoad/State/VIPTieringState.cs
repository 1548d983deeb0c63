[assembly: BeforeFirstScene<Quorzel.VIPTiering.VIPTieringState>]

namespace Quorzel.VIPTiering;

public sealed class VIPTieringState : Slice<VIPTieringState>
{
    /// <summary>None until the server has told of them.</summary>
    public VIPDetails? VIPDetails;
    public long TokensBalance;

    /// <summary>What the card on the screen has come to.</summary>
    public long LastRenderedTokens;

    /// <summary>Whose road it is.</summary>
    public long OwnerUserId;
}
