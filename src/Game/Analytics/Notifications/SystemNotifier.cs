using System.ComponentModel;
using System.Diagnostics;

namespace Game.Analytics.Notifications;

/// <summary>Shows a message outside the game's window. It can be called on any thread.</summary>
public interface ISystemNotifier
{
    void Show(string title, string body);
}

/// <summary>
/// Shows messages with a tool of the operating system. The texts are passed as arguments or environment variables, never as part of a
/// command.
/// </summary>
public sealed class SystemNotifier : ISystemNotifier
{
    // The system's own icon stays if that of the program cannot be read.
    private const string WindowsScript =
        "Add-Type -AssemblyName System.Windows.Forms; $icon = New-Object System.Windows.Forms.NotifyIcon; " +
        "$icon.Icon = [System.Drawing.SystemIcons]::Information; " +
        "$icon.Icon = [System.Drawing.Icon]::ExtractAssociatedIcon($env:REMINDER_PROGRAM); $icon.Visible = $true; " +
        "$icon.ShowBalloonTip(8000, $env:REMINDER_TITLE, $env:REMINDER_BODY, 'None'); Start-Sleep 9; $icon.Dispose()";

    private const string MacScript = "on run texts\ndisplay notification (item 2 of texts) with title (item 1 of texts)\nend run";

    public void Show(string title, string body)
    {
        try
        {
            Process.Start(ToolFor(title, body))?.Dispose();
        }
        catch (Win32Exception)
        {
            // The tool is not installed. The game works without reminders.
        }
    }

    internal static ProcessStartInfo ToolFor(string title, string body)
    {
        if (OperatingSystem.IsMacOS()) return new("/usr/bin/osascript", ["-e", MacScript, "--", title, body]);
        if (!OperatingSystem.IsWindows())
        {
            var icon = AssetFolder.PathOf("art/program/icon.svg");
            return new("notify-send", ["--app-name=Start with Nothing", $"--icon={icon}", "--", title, body]);
        }

        return new(
            Path.Combine(Environment.SystemDirectory, @"WindowsPowerShell\v1.0\powershell.exe"), ["-NoProfile", "-Command", WindowsScript])
        {
            CreateNoWindow = true,
            Environment = { ["REMINDER_TITLE"] = title, ["REMINDER_BODY"] = body, ["REMINDER_PROGRAM"] = Environment.ProcessPath },
        };
    }
}
