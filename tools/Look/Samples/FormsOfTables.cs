/*
 * Opens whole tables that differ in number of players, width, and whether they are played,
 * recorded or watched. Each action sets only the TableSample properties that matter to it, leaves
 * the rest at their defaults, and calls Open. One sample goes further and puts a decorated table
 * item on the open table.
 */
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<FormsOfTables>]

namespace Quorzel.Look;

/// <summary>Whole tables, each lying in another way.</summary>
sealed class FormsOfTables : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["table_for_six"] = () =>
                new TableSample
                {
                    Module = "KoutBo6",
                    Players = 6,
                    Mine = [22, 29, 36, 50, 43],
                    Closed = 4,
                }.Open(),
            ["table_wide"] = () => new TableSample { Module = "Brazilian", IsWide = true }.Open(),
            ["table_for_three"] = () => new TableSample { Players = 3, State = """{"partnering":false}""" }.Open(),
            ["table_recorded"] = () => new TableSample { IsRecorded = true }.Open(),
            ["table_recorded_wide"] = () =>
                new TableSample
                {
                    Module = "Brazilian",
                    IsWide = true,
                    IsRecorded = true,
                    Closed = 13,
                }.Open(),
            ["table_recorded_for_six"] = () =>
                new TableSample
                {
                    Module = "KoutBo6",
                    Players = 6,
                    Mine = [22, 29, 36, 50, 43],
                    Closed = 6,
                    IsRecorded = true,
                }.Open(),
            ["table_moving"] = () =>
            {
                // Started but not awaited, so the table opens without waiting for it to finish.
                AddressableHelper.InitializeAsync().Forget();
                new TableSample().Open();
                // The table has to be open by now: FindFirst looks for it in the scene, and a
                // missing one would throw here.
                Scenes.FindFirst<GameTable>()!.Show(new Item { asset_name = "table_lanterns", applies_on = "game_table" }, "Yusuf");
            },
            ["table_watched"] = () => new TableSample { IsWatching = true }.Open(),
        };
}
