using Quorzel.Utilities;

namespace Quorzel;

/// <summary>Takes in the links that the system opens the application with.</summary>
public sealed class DeepLink : DoNotDestroy<DeepLink>
{
    protected override void InitializeOnAwake() =>
        GameHost.Current.LinkOpened += static link =>
        {
            // Another start of the program may bring none.
            if (link != "")
                Open(link);
        };

    public static void Open(string link)
    {
        var address = DeepLinking.ToWebAddress(link);
        Analytics.Log("DeepLink: " + DeepLinking.WithoutQuery(address));
        Analytics.SendDeepLink(DeepLinking.WithoutQuery(address), deferred: false);
        DeepLinking.GoTo(address);
    }
}
