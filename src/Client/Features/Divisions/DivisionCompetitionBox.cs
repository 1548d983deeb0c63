using Quorzel.Home;
using Quorzel.Interface;

namespace Quorzel.Divisions;

/// <summary>Above a game's competitions: how far the player has come in its division. It leads there.</summary>
sealed class DivisionCompetitionBox : Component
{
    const float Height = 128,
        IconSize = 104;

    string iconURL = "";

    public required GenericButton bodyObj { get; init; }
    public required Image icon { get; init; }
    public required ProgressBar progressBar { get; init; }
    public required Label pointsText { get; init; }
    public required Timer timer { get; init; }
    public required SceneObject timerObj { get; init; }

    public static SceneObject Build()
    {
        var (time, points) = (Theme.Body2.Label(Theme.Mist), Theme.Title3.Label(Theme.Ivory));
        time.Wraps = points.Wraps = false;
        var timer = new Timer { countType = Timer.CountType.Down, text = time };
        var box = new DivisionCompetitionBox
        {
            bodyObj = new("Division")
            {
                Surface = Theme.Panel,
                Height = Height,
                Radius = Theme.Radius.Panel,
                Object = { ActiveSelf = false },
            },
            icon = new() { KeepsProportions = true, TakesRays = false },
            progressBar = new("Progress"),
            pointsText = points,
            timer = timer,
            timerObj = new Words("Time", time) { Components = { timer } },
        };
        box.bodyObj.Children.Add(new Artwork("Picture", box.icon, IconSize));
        box.bodyObj.Children.Add(
            new Column("Texts", Theme.Space.Step, Alignment.MiddleCenter)
            {
                ExpandsWidth = true,
                Grows = true,
                Children = { new Words("Points", points), box.progressBar },
            }
        );
        box.bodyObj.Children.Add(box.timerObj);
        return new Column("DivisionBox")
        {
            ExpandsWidth = true,
            Components = { box },
            Children = { box.bodyObj },
        };
    }

    public void Enable(DivisionProgressInfo? info)
    {
        bodyObj.Object.SetActive(true);
        if (info is null)
            return;
        if (iconURL != info.icon)
            ImageLoader.LoadSpriteToTarget(iconURL = info.icon ?? "", icon);
        var left = Helper.UpdateTimer(info.ends_at);
        timerObj.SetActive(left > 0);
        if (left > 0)
            timer.UpdateTimeUntil(Time.UtcNow.AddSeconds(left));
        pointsText.Text = $"{info.points} / {info.max_points}";
        progressBar.Component.SetFill((int)MathF.Round(info.progress_percentage * 10), 1000, showText: false, animate: false);
    }

    public void Disable() => bodyObj.Object.SetActive(false);

    protected override void WhenCreated() =>
        bodyObj.Component.OnClick(() =>
        {
            OurSceneManager.GoToScene("DivisionsLobby");
            QuorzelHandlers.VarduneLog(
                new DivisionsInterfaceEvent("divisions_index_bar_clicked", new() { ["game_module"] = HomeHub.GetCurrentGame() })
            );
        });
}
