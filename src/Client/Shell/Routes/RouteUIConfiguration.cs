namespace Quorzel;

/// <summary>What the header and the bars show around a screen.</summary>
public sealed class RouteUIConfiguration
{
    static readonly LeaveRoute alwaysLeave = (_, _, _) => true;

    public bool ShowHeader = true;
    public string Name = "";
    public string Title = "";
    public bool ShowBackArrow = true;

    /// <summary>On short screens something of its own stands in the header, in place of the title.</summary>
    public bool SharesHeader;
    public bool ShowMenuButton = true;
    public bool ShowNotificationButton = true;
    public bool ShowSocialButton = true;
    public bool ShowRadioButton = true;
    public bool ShowRecordingButton = true;
    public bool ShowInfoBar = true;
    public bool ShowAvatarInsideInfoBar = true;
    public bool ShowNavbar = true;

    /// <summary>May refuse to leave the screen.</summary>
    public LeaveRoute BeforeDestroyAction = alwaysLeave;
    public Action<long?, Dictionary<string, string>?>? OnRouteLoad;
    public Dictionary<string, string>? UrlParameters;

    public RouteUIConfiguration ShallowClone() => (RouteUIConfiguration)MemberwiseClone();
}

public delegate bool LeaveRoute(string fromName, string toPath, bool fromBackButton);
