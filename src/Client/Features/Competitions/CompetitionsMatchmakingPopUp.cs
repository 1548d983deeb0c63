using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;
using Utilities.Patterns;

[assembly: Template<Quorzel.CompetitionsMatchmakingPopUp>("Competitions/CompetitionsMatchmakingPopup")]

namespace Quorzel;

/// <summary>Shown while competitors are being searched for, or players for an arena. One of two pictures moves meanwhile.</summary>
sealed class CompetitionsMatchmakingPopUp : Singleton<CompetitionsMatchmakingPopUp>, ITemplate, ICompetitionsMatchmaking
{
    public const string PopupName = "competitions_matchmaking_popup";

    /// <summary>In which the server says whether the search goes on, after the connection was lost.</summary>
    const double NewsTakes = 5;

    static readonly PerRun<Competition?> announced = new(() => null);

    /// <summary>What the search is for, if the player pays its price.</summary>
    public static Competition? competition
    {
        get => announced.Value;
        set => announced.Value = value;
    }

    public required CompetitionsMatchmakingMagnifierAnimation magnifierLayout { get; init; }
    public required CompetitionsMatchmakingSuitsAnimation animatedSuitsLayout { get; init; }

    ICompetitionsMatchmaking activeLayout => CompetitionPopupsHelper.IsSuitsAnimationLayoutEnabled ? animatedSuitsLayout : magnifierLayout;

    public static SceneObject Build()
    {
        var (magnifier, suits) = (CompetitionsMatchmakingMagnifierAnimation.Build(), CompetitionsMatchmakingSuitsAnimation.Build());
        var popup = new SceneObject("Searching")
        {
            Components =
            {
                new CompetitionsMatchmakingPopUp
                {
                    magnifierLayout = magnifier.Get<CompetitionsMatchmakingMagnifierAnimation>()!,
                    animatedSuitsLayout = suits.Get<CompetitionsMatchmakingSuitsAnimation>()!,
                },
            },
            Children = { magnifier, suits },
        };
        popup.Transform.Fill();
        return popup;
    }

    /// <summary>Tells what has become of the search, if the player pays its price.</summary>
    public static void LogCancleButton(string eventName)
    {
        if (competition is { } searched)
            QuorzelHandlers.VarduneLog(new CompetitionEvent(eventName, searched));
    }

    public void SetExpectedQueueTime(float seconds) => activeLayout.SetExpectedQueueTime(seconds);

    /// <param name="onCloseCallback">Called once the search has been shown to its end.</param>
    public void StartClosing(Action? onCloseCallback)
    {
        GoOn();
        activeLayout.StartClosing(onCloseCallback);
    }

    /// <summary>The server still knows of the search.</summary>
    public void GoOn() => CancelCalls(Close);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        magnifierLayout.Object.SetActive(!CompetitionPopupsHelper.IsSuitsAnimationLayoutEnabled);
        animatedSuitsLayout.Object.SetActive(CompetitionPopupsHelper.IsSuitsAnimationLayoutEnabled);
        animatedSuitsLayout.onLeaveButtonClicked.AddListener(OnLeaveButtonClicked);
    }

    protected override void WhenEnabled() => Listen(OurWebSocket.OnSocketOpen, () => CallLater(Close, NewsTakes));

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        competition = null;
    }

    void OnLeaveButtonClicked()
    {
        if (CompetitionPopupsHelper.IsSuitsAnimationLayoutEnabled)
            LogCancleButton("cancel_matchmaking_popup_clicked");
        Close();
        OurWebSocket.Instance?.Send("matchmaking", "cancel", new JArray());
    }

    static void Close() => PopupsScheduler.Dismiss(PopupName);
}

interface ICompetitionsMatchmaking
{
    void SetExpectedQueueTime(float seconds);

    void StartClosing(Action? onCloseCompleted);
}
