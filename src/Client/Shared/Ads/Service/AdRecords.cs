namespace Quorzel.Ads;

/// <summary>An advert as the service describes it. The names go to the monitoring service as they are.</summary>
public sealed record AdInfo(string AdUnitIdentifier, string AdFormat)
{
    public string NetworkName { get; init; } = "";
    public string NetworkPlacement { get; init; } = "";
    public string Placement { get; init; } = "";
    public string CreativeIdentifier { get; init; } = "";
    public decimal Revenue { get; init; }
    public string RevenuePrecision { get; init; } = "";
    public string DspName { get; init; } = "";
}

/// <summary>Why an advert did not come, or was not shown.</summary>
public sealed record AdError(string ErrorCode, string Message)
{
    public string MediatedNetworkErrorCode { get; init; } = "0";
    public string MediatedNetworkErrorMessage { get; init; } = "";
    public string AdLoadFailureInfo { get; init; } = "";
}

public sealed record AdReward(string Label, int Amount);
