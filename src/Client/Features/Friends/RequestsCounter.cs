using Quorzel.Interface;

namespace Quorzel;

/// <summary>How many would like to be friends: `new IconButton("Friends", "friends") { Children = { RequestsCounter.Build() } }`.</summary>
sealed class RequestsCounter : Component
{
    public required CountBadge Bubble { get; init; }

    public static SceneObject Build()
    {
        var badge = new Badge("Requests");
        badge.Object.Get<RoundedImage>()!.Color = DesignConsts.GOLD;
        badge.Component.label!.Color = Theme.Ink;
        // A bubble that is hidden hears nothing.
        var counter = new SceneObject("RequestsCounter")
        {
            Components =
            {
                new RequestsCounter { Bubble = badge.Component },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { badge },
        };
        counter.Transform.Fill();
        return counter;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [FriendsReducer.name],
            state =>
            {
                if (state.GetState<FriendsState>().coplayersLoaded)
                    Bubble.Count = state.GetState<FriendsState>().RequestsCount;
            },
            useTakeUntilDisable: true
        );
}
