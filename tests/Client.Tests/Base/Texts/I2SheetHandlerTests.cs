using Quorzel.Models;

namespace Quorzel.Client.Tests.Texts;

public class I2SheetHandlerTests
{
    const string File = "Localization_sheet.csv";

    readonly MemoryDisk disk = new();
    readonly Platform platform;
    int requests;

    public I2SheetHandlerTests() => platform = Platform.InMemory() with { Data = new(disk, "/data"), Keys = new(disk, "/keys") };

    static string Sheet(string text) => $"Key,Type,Desc,Arabic [ar],English [en]\nhello,Text,,{text},{text}\n";

    /// <summary>Starts as the splash screen does and tells what it then says.</summary>
    string Start(string? answer, int version = 12, string country = "JO")
    {
        using var host = new ClientHost(platform);
        I2SheetHandler.CreateLocalSheetPath();
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = new() { translation_sheet_version = version } })
        );
        UniduxWrapper.State.GetState<SettingsState>().user = new User { country = country };
        I2SheetHandler.RequestThrough(
            (path, succeeded, failed) =>
            {
                Assert.Equal($"translations/sheet?v={version}", path);
                requests++;
                if (answer is null)
                    failed("");
                else
                    succeeded(answer);
            }
        );
        if (I2SheetHandler.ShouldUpdateLocalSheet())
            I2SheetHandler.DownloadSheet(
                (came, text) =>
                {
                    if (came)
                        I2SheetHandler.UpdateLocalSheet(text);
                }
            );
        I2SheetHandler.LoadLocalSheet();
        return I18n.T("hello");
    }

    [Fact]
    public void A_sheet_is_fetched_for_a_new_version_or_country_until_it_comes()
    {
        Assert.Equal("one", Start(Sheet("one")));
        Assert.Equal("one", Start(Sheet("never")));
        Assert.Equal(1, requests);
        Assert.Equal("one", Start(null, version: 13));
        Assert.Equal("two", Start(Sheet("two"), version: 13));
        Assert.Equal("two", Start(null, version: 13, country: "EG"));
        Assert.Equal("three", Start(Sheet("three"), version: 13, country: "EG"));
        Assert.Equal(5, requests);
    }

    [Fact]
    public void A_term_that_the_server_does_not_know_keeps_its_own_text()
    {
        Start(Sheet("one"));
        Assert.True(I18n.TermExists("splash.not_connected"));
        Assert.False(I18n.TermExists("nobody.knows.this"));
    }

    [Fact]
    public void A_sheet_that_cannot_be_written_is_used_and_fetched_again()
    {
        Start(Sheet("old"));
        disk.Fault = (work, path) => work == DiskWork.Write && path.Contains(File) ? new IOException("The disk is full") : null;
        Assert.Equal("new", Start(Sheet("new"), version: 13));
        disk.Fault = null;
        Assert.Equal("newer", Start(Sheet("newer"), version: 13));
    }

    [Theory]
    [InlineData("<html>Not found</html>")]
    [InlineData("\0\u0001\u0002,,,\n")]
    public void What_is_no_sheet_leaves_the_texts_that_were_there(string damage)
    {
        Assert.Equal("missing: hello", Start(damage));
        Assert.Equal("one", Start(Sheet("one")));
        // Whoever has moved still waits for the sheet of the new country.
        Assert.Equal("one", Start(damage, country: "EG"));
        Assert.Equal("two", Start(Sheet("two"), country: "EG"));
        platform.Data.Write(File, System.Text.Encoding.UTF8.GetBytes(damage));
        Assert.Equal("missing: hello", Start(Sheet("never"), country: "EG"));
        Assert.Equal("one", Start(Sheet("one"), country: "EG"));
    }
}
