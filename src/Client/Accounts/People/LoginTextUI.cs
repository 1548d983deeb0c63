using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A player's name with its colour and crown.</summary>
public sealed partial class LoginTextUI : Component
{
    public Label? login;
    string currentLogin = "";

    public void SetUser(User user) => SetUser(new MinUser(user));

    public void SetUser(User user, int backgroundType) => SetUser(new MinUser(user), backgroundType);

    public void SetUser(JObject user, int backgroundType) => SetUser(Json.Read<MinUser>(user)!, backgroundType);

    public void SetUser(MinUser user)
    {
        currentLogin = user.login ?? I18n.T("ingame.empty_seat", applyRTL: false);
        WhenResized();
    }

    public void SetUser(MinUser user, int backgroundType) => SetUser(user);

    protected override void WhenResized()
    {
        if (login != null)
            RunTimeTextFixer.FixShortened(login, currentLogin);
    }
}
