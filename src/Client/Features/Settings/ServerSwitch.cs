using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Settings;

/// <summary>Lets testers go over to another server. What is kept on the device belongs to the old one, and goes.</summary>
sealed class ServerSwitch : Component
{
    const string CustomName = "Custom Server";

    readonly List<(string Name, string Address)> servers = [.. Publisher.Current.Servers];

    public required Label currentServer { get; init; }
    public required DropDown selectServer { get; init; }
    public required InputField customServer { get; init; }
    public required Label customHint { get; init; }
    public required GenericButton connectCustomButton { get; init; }

    string customServerLink = "";

    public static SceneObject Build()
    {
        var (current, list, custom) = (Theme.Body2.Label(Theme.Ivory), new DropDownField("SelectServer"), new InputField("CustomServer"));
        var hint = Theme.Body1.Label(Theme.Mist);
        custom.Component.Placeholder!.Components.Add(hint);
        custom.Component.Placeholder.Components.Add(new Upright { AtStart = true });
        var connect = new GenericButton("Connect")
        {
            Surface = Theme.Buttons.Green,
            Text = "Connect",
            Height = Theme.ButtonHeight.Medium,
        };
        return new Column("Server", Theme.Space.BetweenTargets)
        {
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new ServerSwitch
                {
                    currentServer = current,
                    selectServer = list.Component,
                    customServer = custom,
                    customHint = hint,
                    connectCustomButton = connect,
                },
            },
            Children =
            {
                new SceneObject("CurrentServer") { Components = { current } },
                list,
                custom,
                connect,
            },
        };
    }

    public static void SetServer(string selectedWebUrl)
    {
        StorageHelper.ForgetFiles();
        QuorzelHandlers.SetWebURL(selectedWebUrl);
    }

    protected override void WhenStarted()
    {
        RenderCustomServer();
        RenderSelectedServer();
        ChooseServer();
    }

    void RenderCustomServer()
    {
        customServer.Component.ValueChanged.AddListener(typed => customServerLink = typed.Trim().ToLowerInvariant());
        connectCustomButton.Clicked.AddListener(() =>
        {
            if (Uri.TryCreate(customServerLink, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
                ShowConfirmationServerPopup();
            else
                PopupsScheduler.Show(new BasePopup("custom_server_http_error") { Message = "Link should starts with https:// or http://" });
        });
    }

    void RenderSelectedServer()
    {
        _ = QuorzelHandlers.GetActiveWebURL();
        var active = servers.FindIndex(server => server.Address == QuorzelHandlers.WEB_URL);
        if (active < 0)
        {
            active = servers.Count;
            servers.Add((CustomName, QuorzelHandlers.WEB_URL));
            customHint.Text = QuorzelHandlers.WEB_URL;
        }
        selectServer.Options = [.. servers.Select(server => server.Name)];
        selectServer.Value = active;
        currentServer.Text = "Current Server: " + servers[active].Name;
    }

    /// <summary>After the first choice is shown, which must switch nothing.</summary>
    void ChooseServer() => selectServer.ValueChanged.AddListener(chosen => SetServer(servers[chosen].Address));

    void ShowConfirmationServerPopup() =>
        CommonPopupsHelper.ShowWritten(
            new BasePopup("custom_server_confirmation")
            {
                Header = "Are You Sure ?",
                Message =
                    $"The server you are trying to connect to is {customServerLink}, if the link is wrong you will not be able to connect and you will have to reinstall!",
                Buttons =
                [
                    new() { Title = "Confirm", Callback = () => SetServer(customServerLink) },
                    new()
                    {
                        Title = "Cancel",
                        Callback = () => PopupsScheduler.Dismiss("custom_server_confirmation"),
                        Style = new() { buttonStyle = ButtonStyle.Grey },
                    },
                ],
            }
        );
}
