/*
 * Carries an answer about competitions as plain fields, without any logic.
 */
using Quorzel.Divisions;

namespace Quorzel.Models;

public class CompetitionsApi
{
    public Competition[]? competitions;
    public MinGameEvent[]? duva_events;
    public DivisionProgressInfo? division_progress;
    public bool show_join_competition_button;
}
