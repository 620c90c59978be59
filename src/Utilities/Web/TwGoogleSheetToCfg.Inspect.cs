/*
 * Draws the developer panel of a published sheet, in full through Inspect and as one row of a list
 * through InspectInList. Both edit the same address and pages, and both have the end of the
 * address checked by InspectUrlEndingNeedsCleanup. The state of a download is not stored here:
 * each drawing polls _request, which StartDownload sets and ForgetRequest clears. The panel shows
 * the raw answer but never fills the table, which ReadIfDirty does when the columns are asked for.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public sealed partial class TwGoogleSheetToCfg : IDUVO, IDUVO_ListInspect, INeedAttention
{
    private const string PublishedEnding = "pub?";
    private const int ShortestAddress = 10;
    private const int RawDataLines = 5;

    private readonly EnterExitContext _context = new();
    /// <summary>
    /// Keeps the typed number from one drawing to the next, until the click on Done makes a page of
    /// it.
    /// </summary>
    private int _newGid;

    public string? NeedAttention() => null;

    public void Inspect()
    {
        using var sections = _context.StartContext();
        if (!_context.IsAnyEntered)
        {
            InspectAddress();
            InspectDownload();
        }

        // The text is there only until ReadIfDirty takes the reply over, because that forgets the
        // request and IsDownloaded turns false.
        if ("Raw Data".DuvoLabel().IsConditionally_Entered(canEnter: IsDownloaded).Nl())
            (_request?.Reply?.Text).DuvoLabel().Write_ForCopy_Big(lines: RawDataLines).Nl();

        if ("Link".DuvoLabel().IsEntered().Nl())
        {
            "Sheet Edit Link)".DuvoLabel(100).Edit(ref editUrl);
            if ("Open".DuvoLabel().Click().Nl()) TwFile.Explorer.OpenUrl(editUrl ?? "");
        }

        "Pages".DuvoLabel().Enter_List(pages).Nl();
        if (!_context.IsAnyEntered && !editUrl.IsNullOrEmpty() && "Open in Browser".DuvoLabel().Click().Nl())
            TwFile.Explorer.OpenUrl(editUrl);
    }

    public void InspectInList(ref int edited, int index)
    {
        if (this.Click_Enter_Attention()) edited = index;
        if (url.IsNullOrEmpty())
        {
            "url(.csv): ".DuvoLabel(90).Edit(ref url);
            OfferClipboard();
        }
        else if (InspectUrlEndingNeedsCleanup())
        {
            // Draws nothing else until the address is corrected.
        }
        else if (pages.Count == 0)
        {
            // The page is only added by a click, because its number is typed digit by digit.
            "gid=".DuvoLabel(40).Edit(ref _newGid);
            if (Icon.Done.Click($"The gid is {_newGid}")) pages.Add(new SheetPage { pageIndex = _newGid, pageName = "Unnamed" });
        }
        else if (SelectedPage is { } page)
        {
            "Name:".DuvoLabel(30).Edit(ref page.pageName!);
            "gid=".DuvoLabel(25).Edit(ref page.pageIndex);
        }
    }

    private void InspectAddress()
    {
        "Published CSV Url".DuvoLabel(120).Edit(ref url);
        if (url.IsNullOrEmpty()) OfferClipboard();
        else if (Icon.Copy.Click("Copy the address")) SetCopyPasteBuffer(url);
        FullWindow.DocumentationClickOpen("GoogleSheet->File->Publish To Web-> Publish... Copy link for .csv document");
        Nl();
        if (!url.IsNullOrEmpty()) InspectUrlEndingNeedsCleanup();
    }

    private void OfferClipboard()
    {
        // The text is taken over whole, so a surplus ending is left to
        // InspectUrlEndingNeedsCleanup at a later check.
        if (CopyPasteBuffer.Contains("spreadsheets") && "From Clipboard".DuvoLabel().Click()) url = CopyPasteBuffer;
    }

    private bool InspectUrlEndingNeedsCleanup()
    {
        // StartDownload appends "gid=" directly to the address, so nothing may follow "pub?". If
        // that begins at index 60 of 80 characters, end is 64 and the click keeps the first 64.
        // Without a match the index is -1, which the lower bound also rules out, and the address
        // stays as it is.
        var ending = url!.LastIndexOf(PublishedEnding, StringComparison.Ordinal);
        var end = ending + PublishedEnding.Length;
        if (ending <= ShortestAddress || end == url.Length) return false;

        if ("Clear Url Ending".DuvoLabel().Click().Nl()) url = url[..end];
        return true;
    }

    private void InspectDownload()
    {
        if (_request is not null)
        {
            if (IsDownloaded)
            {
                // An answer that ReadIfDirty has not taken yet is lost here, while the rows of the
                // last table stay.
                if ("Clear Request".DuvoLabel().Click().Nl()) ForgetRequest();
                "Download finished".DuvoLabel().Nl();
                return;
            }

            $"Thread state: {(int)(_request.Progress * 100)}%".DuvoLabel().Write();
            // Forgetting the request also cancels it, and with _request null the next drawing
            // offers the pages again.
            if ("Cancel Trhread".DuvoLabel().Click().Nl()) ForgetRequest();
            return;
        }

        "Page:".DuvoLabel(40).Select_Index(ref _selectedPage, pages);
        // SelectedPage clamps the index, so 3 becomes 1 when two pages are left. Without pages it
        // is null, and no button is drawn.
        if (SelectedPage is { } page && "Download".DuvoLabel().Click()) StartDownload(page);
        Nl();
    }

    public sealed partial class SheetPage : IDUVO_ListInspect
    {
        public void InspectInList(ref int edited, int index)
        {
            "Name".DuvoLabel(40).Edit(ref pageName!);
            "#gid=".DuvoLabel(40).Edit(ref pageIndex);
        }
    }
}
