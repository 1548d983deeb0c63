[assembly: Template<Quorzel.Interface.SignSheet>("Gallery/Signs")]

namespace Quorzel.Interface;

sealed class SignSheet : ITemplate
{
    public static SceneObject Build()
    {
        var (road, time, ring, last) = (new ProgressBar("Road"), new TimeChip("Ends"), new ProgressRing("Turn"), new ProgressRing("Last"));
        (ring.Fill.FillAmount, ring.Label.Text) = (0.7f, "21");
        (last.Fill.FillAmount, last.Label.Text, last.Fill.OutlineColor, last.Label.Color) = (0.12f, "4", Theme.Coral, Theme.Coral);
        var hint = new Hint("Hint", TooltipDir.TooltipTop) { Term = "social_gifting.gifts_road.home_tooltip" };
        var gifts = new IconButton("Gifts", "gifts")
        {
            Clicked = { () => hint.Component.Render(onStartUpAnimation: true) },
            Children = { hint },
        };
        return Gallery.Sheet(
            "Signs",
            Room(60),
            road,
            Room(60),
            Gallery.Row(ring, last, time),
            Room(100),
            Gallery.Across(
                Explained("Above", TooltipDir.TooltipTop),
                Explained("Below", TooltipDir.TooltipBottom),
                Explained("Right", TooltipDir.TooltipRight),
                Explained("Left", TooltipDir.TooltipLeft)
            ),
            Room(160),
            Gallery.Row(gifts),
            new SceneObject("Start")
            {
                Components =
                {
                    new Shown { road = road.Component, time = time.Component },
                },
            }
        );
    }

    static SceneObject Room(float height) => new("Room") { Components = { new LayoutElement { MinHeight = height } } };

    static SceneObject Explained(string name, TooltipDir side) =>
        new IconButton(name, "info")
        {
            Components =
            {
                new TooltipCreator { tooltipDir = side, localizeKey = "whats_new" },
            },
        };

    /// <summary>Sets going what begins only once a screen is there.</summary>
    sealed class Shown : Component
    {
        public required QuorzelGenericProgressBar road;
        public required TimeCounter time;

        protected override void WhenStarted()
        {
            road.SetFill(320, 500, animate: false);
            road.SetMilestones([0.2f, 0.5f, 0.98f]);
            foreach (var (item, prize) in road.Milestones.Zip(["100", "250", "500"]))
                item.Get<MilestoneMark>()!.Show(prize, prize != "500");
            time.SetUntil(8049);
        }
    }
}
