/*
 * Puts the number of known visitors on a home tile, which is offered from one visitor on,
 * refreshes when that number changes and opens their screen.
 */
[assembly: Quorzel.Entry<Quorzel.Visitors.VisitorsTile>(order: 5)]

namespace Quorzel.Visitors;

sealed class VisitorsTile : HomeTile
{
    public override string Icon => "friends";
    public override string Term => "visitors.title";
    public override int Count => UniduxWrapper.State.GetState<VisitorsState>().Players?.Count ?? 0;
    public override bool IsOffered => Count > 0;

    public override void Press() => OurSceneManager.GoToScene("Visitors");

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => Count, _ => Refresh());
}
