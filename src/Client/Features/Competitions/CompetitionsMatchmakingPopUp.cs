using Quorzel.Models;
using Utilities.Patterns;

namespace Quorzel;

/// <summary>Shown while competitors are being searched for, or players for an arena.</summary>
public sealed class CompetitionsMatchmakingPopUp : Singleton<CompetitionsMatchmakingPopUp>
{
    public const string PopupName = "competitions_matchmaking_popup";

    static readonly PerRun<Competition?> announced = new(() => null);

    /// <summary>What the search is for, if the player has just agreed to its price.</summary>
    public static Competition? competition
    {
        get => announced.Value;
        set => announced.Value = value;
    }

    public void SetExpectedQueueTime(float seconds) => NotYet.Say("Telling how long a search takes");

    /// <param name="onCloseCallback">Called once the search has been shown to its end.</param>
    public void StartClosing(Action? onCloseCallback) => onCloseCallback?.Invoke();
}
