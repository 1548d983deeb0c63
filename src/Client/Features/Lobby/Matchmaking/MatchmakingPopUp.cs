using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.MatchmakingPopUp>("MatchmakingPopup")]

namespace Quorzel;

/// <summary>The small search, which leaves the screen in sight. However the player closes it, the search is over.</summary>
sealed class MatchmakingPopUp : Component, ITemplate
{
    const string PopupName = "small_matchmaking_popup";
    const double Expected = 30;

    DateTime began;
    bool hasEnded;

    public required LocalizedText timerParam { get; init; }

    public static SceneObject Build()
    {
        var time = new LocalizedText { Term = "matchmaking.estimated_x_seconds" };
        return new PopupPanel("Matchmaking", null)
        {
            Components = { new MatchmakingPopUp { timerParam = time } },
            Corner = { ActiveSelf = false },
            Children =
            {
                new SceneObject("Sign") { Components = { new LayoutElement { PreferredHeight = 120 } }, Children = { new LoadingStar() } },
                PopupPanel.Header("matchmaking.searching"),
                new SceneObject("Time") { Components = { Theme.Body1.Label(Theme.Mist), time } },
                new GenericButton("Cancel")
                {
                    Surface = Theme.Buttons.Outline,
                    Term = "matchmaking.leave",
                    Clicked = { Dismiss },
                },
            },
        };
    }

    public static void Show() =>
        PopupsScheduler.Show(
            new BasePopup(PopupName)
            {
                TemplatePath = "MatchmakingPopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );

    public static void Dismiss() => PopupsScheduler.Dismiss(PopupName);

    /// <summary>The server has ended the search. Asked for that once more, it would take back the seat that it has found.</summary>
    public static void End()
    {
        foreach (var shown in Scenes.FindAll<MatchmakingPopUp>())
            shown.hasEnded = true;
        Dismiss();
    }

    public static void SendCancelRequest() => OurWebSocket.Instance?.Send("matchmaking", "cancel", new JArray());

    protected override void WhenEnabled()
    {
        began = Time.UtcNow;
        CallLater(Tell, 0, every: 1);
    }

    protected override void WhenDisabled()
    {
        CancelCalls(Tell);
        if (!hasEnded)
            SendCancelRequest();
    }

    /// <summary>By the wall clock, whatever the computer has slept through.</summary>
    void Tell()
    {
        timerParam.SetParameter("TIME", (Time.UtcNow - began).ToString(@"mm\:ss", System.Globalization.CultureInfo.InvariantCulture));
        timerParam.SetParameter("X", Expected.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }
}
