namespace Quorzel.Parties.Scripts.Models;

public class PartyPaidBundleConst
{
    public string? term;
    public string? image_url;
}
