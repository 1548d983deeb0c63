using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Profile;

namespace Quorzel;

/// <summary>Floats over a ranking with the player's own place, as long as that is out of view.</summary>
public sealed class MyLeaderboardPanel : Component
{
    const int LastShown = 99, Unranked = 100000;
    const float Height = 120, MoveTime = 0.25f;

    int currentRank;
    bool closed;

    public required Label myRank { get; init; }
    public required Label myScore { get; init; }
    public required HorizAvatarPanel avatar { get; init; }

    public static SceneObject Build()
    {
        var row = LeaderboardRow.Build();
        var own = row.Get<LeaderboardRow>()!;
        own.Face.Surface = Theme.ChosenRow with { Shadow = Theme.Lifted };
        row.Name = "Mine";
        row.Components.Add(new MyLeaderboardPanel { myRank = own.rankText, myScore = own.xpsText, avatar = own.avatarPanel });
        row.Transform.SizeDelta = new(0, Height);
        return row;
    }

    public int GetCurrentRank() => currentRank;

    public void SetPanelData(LeaderboardUser leaderboardUser)
    {
        SetRankAndScore(leaderboardUser.rank, leaderboardUser.score);
        if (SignedIn.User is { } user)
            avatar.UpdatePanel(user);
    }

    public void SetRankAndScore(string? rank, int score)
    {
        var isShown = int.TryParse(rank, CultureInfo.InvariantCulture, out currentRank) && currentRank <= LastShown;
        if (!isShown)
            currentRank = Unranked;
        myRank.Text = isShown ? rank! : $"+{LastShown}";
        myScore.Text = score.ToString(CultureInfo.InvariantCulture);
    }

    public void OpenPanel()
    {
        if (!closed)
            return;
        closed = false;
        Object.SetActive(true);
        Transform.ScaleTo(1, MoveTime);
    }

    public void ClosePanel()
    {
        if (closed)
            return;
        closed = true;
        Transform.ScaleTo(0, MoveTime).OnComplete(() => Object.SetActive(!closed));
    }

    public void SetUP() => Anchor(1);

    public void SetDown() => Anchor(0);

    protected override void WhenCreated() => SetDown();

    void Anchor(float edge)
    {
        if (Transform.Pivot.Y == edge && Transform.AnchorMin.Y == edge)
            return;
        (Transform.AnchorMin, Transform.AnchorMax, Transform.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        Transform.AnchoredPosition = Vector2.Zero;
        Transform.SizeDelta = new(0, Height);
    }
}
