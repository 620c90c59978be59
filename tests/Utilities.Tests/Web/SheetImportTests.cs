/*
 * Downloads a sheet page from a local SlowServer and checks which rows end up in a list of jobs.
 * Download runs the coroutine by hand to its end and then calls ToListOverride, after a failure
 * too, which shows whether the previous table and list survive. Failures are read from Errors, as
 * the download reports them there and does not throw.
 */
using static Utilities.Tests.Web.SlowServer;

namespace Utilities.Tests.Web;

public sealed class SheetImportTests : WorldTest
{
    private readonly TwGoogleSheetToCfg _sheet = new() { pages = [new() { pageName = "Jobs", pageIndex = 42 }] };
    private readonly List<Job> _jobs = [new() { Name = "old", Pay = "5" }];

    [Fact]
    public void A_published_page_fills_the_list()
    {
        // Unquoted cells lose their padding, while quoted ones may hold commas, doubled quotes and
        // line breaks. The second row has a cell too many, and the last stops after its first.
        using var server = new SlowServer("200 OK",
            " Name , Pay,\"Note\"\nCook, 12 ,\"hot, \"\"very\"\" hot\"\nClerk,9,\"two\nlines\",x\nTramp\n");
        Download(server);
        Assert.Equal("GET /pub?gid=42&single=true&output=csv HTTP/1.1", server.Request);
        Assert.Equal(["Name", "Pay", "\"Note\""], _sheet.Columns);
        Assert.Equal(
            ["Cook 12 hot, \"very\" hot", "Clerk 9 two\nlines", "Tramp  "],
            _jobs.Select(job => $"{job.Name} {job.Pay} {job.Note}"));
        Assert.Equal(2, Errors.Count(error => error.StartsWith("Row 2, column")));
        Assert.ThrowsAny<ArgumentException>(() => _sheet.ToListOverride(_jobs, ignoreErrors: false));
    }

    [Theory]
    [InlineData("404 Not Found", "404")]
    [InlineData("500 Oops", "500")]
    [InlineData(null, "refused")]
    public void A_download_without_a_table_names_its_cause_and_leaves_the_last_one_alone(string? status, string cause)
    {
        using (var server = new SlowServer(status ?? "", "<html>"))
        {
            // With the listener closed before the download, nobody answers on the port and the
            // connection is refused.
            if (status is null) server.Dispose();
            Download(server);
        }

        Assert.Contains(cause, Assert.Single(Errors));
        Assert.Equal(("old", null), (Assert.Single(_jobs).Name, _sheet.Columns));

        using (var server = new SlowServer("200 OK", "Name\nCook\nClerk")) Download(server);
        using (var server = new SlowServer("503 Busy", "")) Download(server);
        // Nothing at all, a web page, an unclosed quote and a line break inside a header: each
        // must give exactly one error and leave Cook and Clerk in place.
        foreach (var text in new[] { "", "<!DOCTYPE html>\nSign in", "Name\n\"Co", "Name,\"Note\nfor us\"\nCook" })
        {
            Errors.Clear();
            using var server = new SlowServer("200 OK", text);
            Download(server);
            Assert.Single(Errors);
        }

        Assert.Equal(["Cook", "Clerk"], _jobs.Select(job => job.Name));
    }

    [Fact]
    public void Without_address_or_page_nothing_is_downloaded()
    {
        _sheet.StartDownload(_sheet.pages[0]);
        _sheet.pages.Clear();
        // The coroutine must end at its first step and not call back.
        Assert.False(_sheet.DownloadingCoro(() => Assert.Fail()).MoveNext());
        Assert.Equal(["URL not set", "DownloadingCoro: SheetPage is not found"], Errors);
    }

    private void Download(SlowServer server)
    {
        _sheet.url = server.Url + "/pub?";
        var download = _sheet.DownloadingCoro();
        // Each poll also advances the coroutine by one step.
        WaitFor(() => !download.MoveNext());
        _sheet.ToListOverride(_jobs);
    }

    private sealed class Job : ICfgDecode
    {
        public string? Name { get; set; }

        public string? Pay { get; set; }

        public string? Note { get; set; }

        public void DecodeTag(string key, CfgData data)
        {
            if (key == "Name") Name = data.ToString();
            if (key == "Pay") Pay = data.ToString();
            // The quotes of a header stay part of the column name, unlike those of a cell.
            if (key == "\"Note\"") Note = data.ToString();
        }
    }
}
