namespace Quorzel.Models.Huawei;

/// <summary>A purchase in that store, as its receipt tells the server.</summary>
public class HuaweiIAPData
{
    public string? purchaseToken;
    public string? productId;
    public string? orderId;
}
