/*
 * Tells which club a screen is about, read from the state at each call. The id is given on screens
 * with "Club" in their name, case included, and is 0 elsewhere or with no club open; the title is
 * limited to the five screens listed.
 */
[assembly: Quorzel.Entry<Quorzel.OpenClub>]

namespace Quorzel;

sealed class OpenClub : ScreenSubject
{
    static Models.Group? Club(State state) => state.GetState<ClubsState>().currentGroup;

    public override long IdOn(string screen, State state) => screen.Contains("Club", StringComparison.Ordinal) ? Club(state)?.id ?? 0 : 0;

    public override string? TitleOn(string screen) =>
        screen is "InClub" or "InClubNew" or "ClubRules" or "ClubActivitiesList" or "ClubPost"
            ? Club(UniduxWrapper.State)?.name ?? ""
            : null;
}
