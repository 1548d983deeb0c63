namespace Quorzel.Parties.Scripts.Models;

/// <summary>A line of a party's history.</summary>
public class PartyLog
{
    public string? actor;
    public string? target;
    public string? action;

    public string FormatAction(bool applyRTL)
    {
        var names = new Dictionary<string, string> { ["actor"] = actor ?? "" };
        if (!string.IsNullOrEmpty(target))
            names["target"] = target;
        return I18n.T("parties.log." + action, names, applyRTL: applyRTL);
    }
}
