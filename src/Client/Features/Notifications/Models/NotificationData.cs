using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>What a notification is about.</summary>
public class NotificationData
{
    public User? user;
    public Group? group;
    public string? msg_type;

    /// <summary>For tokens received from nobody in <see cref="user"/>: the sender.</summary>
    public long id;
    public long? competition_id;
    public string? gm;
    public string? avatar;

    /// <summary>The link to open: text, or an object with the text as "en".</summary>
    public JToken? url;
    public Translation? trans;

    public NotificationData Clone()
    {
        var copy = (NotificationData)MemberwiseClone();
        copy.user = user?.Clone();
        copy.group = group?.Clone();
        copy.trans = trans?.Clone();
        return copy;
    }
}

/// <summary>A text in each language; where one is missing, the English one serves.</summary>
public class Translation
{
    public string? en;
    public string? ar;
    public string? fr;

    public Translation Clone() => (Translation)MemberwiseClone();
}
