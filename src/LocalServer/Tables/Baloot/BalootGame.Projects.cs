using Quorzel.Rules.Baloot;

namespace Quorzel.LocalServer.Tables.Baloot;

// Only the side with the best project counts its own; it shows them after the first trick.
partial class BalootGame
{
    bool areShown;

    void Declare(int seat, IReadOnlyList<Project> held, Dictionary<string, int> named)
    {
        foreach (var kind in held.GroupBy(project => project.Name))
        {
            foreach (var project in kind.Take(named.GetValueOrDefault(kind.Key)))
            {
                declared[seat].Add(project);
                Announce(["playSound", "baloot_projects", seat, "baloot_" + project.Name, project.Name]);
            }
        }
    }

    void CompareProjects()
    {
        areShown = false;
        // Of equals the first to speak has the better one.
        var (best, owner) = ((Project?)null, -1);
        for (var turn = 1; turn <= Seats; turn++)
        {
            var seat = (Dealer + turn) % Seats;
            foreach (var project in declared[seat])
                if (best is null || project.IsAbove(best))
                    (best, owner) = (project, seat);
        }
        if (best is not null)
            counted[owner % 2].AddRange(SeatsOf(owner % 2).SelectMany(seat => declared[seat]));
    }

    void ShowProjects()
    {
        areShown = true;
        for (var seat = 0; seat < Seats; seat++)
            foreach (var card in declared[seat].Where(counted[seat % 2].Contains).SelectMany(project => project.Cards))
                if (Hand(seat).Find(card) is { } dealt)
                    Hand(seat).Move(dealt, OpenHand(seat));
        if (Enumerable.Range(0, Seats).All(seat => OpenHand(seat).Count == 0))
            return;
        Turn = -1;
        Pause = ProjectsShown;
    }

    void TakeProjectsBack()
    {
        for (var seat = 0; seat < Seats; seat++)
            OpenHand(seat).MoveAll(Hand(seat));
        Turn = Leader;
    }
}
