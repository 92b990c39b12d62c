#!/usr/bin/env python3
"""Writes the game's sounds as WAV files beside this script. Run it after a change; the files are kept in git."""
import math
import os
import random
import struct
import wave

RATE = 22050
FOLDER = os.path.dirname(os.path.abspath(__file__))


def pitch(semitones):
    """Hertz, counted from the A above middle C."""
    return 440 * 2 ** (semitones / 12)


def tone(seconds, start, end=None, fall=6.0, bright=0.3, volume=0.5):
    """A soft bell whose pitch glides from start to end."""
    end = end or start
    samples, phase = [], 0.0
    for i in range(int(seconds * RATE)):
        t = i / RATE
        phase += 2 * math.pi * (start + (end - start) * t / seconds) / RATE
        loudness = min(1, t * 400) * math.exp(-fall * t / seconds) * min(1, (seconds - t) * 200)
        overtones = bright * math.sin(2 * phase) + bright / 3 * math.sin(3 * phase)
        samples.append(volume * loudness * (math.sin(phase) + overtones))
    return samples


def noise(seconds, start, end, volume=0.4):
    """Air that rushes past; start and end say how bright it is, from 0 to 1."""
    random.seed(7)
    samples, level = [], 0.0
    count = int(seconds * RATE)
    for i in range(count):
        level += (start + (end - start) * i / count) * (random.uniform(-1, 1) - level)
        samples.append(volume * level * math.sin(math.pi * i / count))
    return samples


def mix(*parts):
    """Parts as (seconds from the beginning, samples)."""
    length = max(int(at * RATE) + len(samples) for at, samples in parts)
    mixed = [0.0] * length
    for at, samples in parts:
        for i, sample in enumerate(samples):
            mixed[int(at * RATE) + i] += sample
    return mixed


def music():
    """Eight quiet bars that begin again without a seam."""
    bar, parts = 1.6, []
    for index, root in enumerate([-12, -17, -15, -10] * 2):
        chord = [root, root + 7, root + 12, root + 16 if root != -15 else root + 15]
        parts.append((index * bar, tone(bar, pitch(root - 12), fall=2, bright=0.1, volume=0.22)))
        for step, note in enumerate([0, 2, 1, 3, 2, 3, 1, 2] if index % 2 else [0, 1, 2, 3, 2, 1, 3, 2]):
            played = tone(bar / 4, pitch(chord[note]), fall=5, bright=0.15, volume=0.13)
            parts.append((index * bar + step * bar / 8, played))
    length = int(8 * bar * RATE)
    mixed = mix(*parts)
    for i in range(length, len(mixed)):
        mixed[i - length] += mixed[i]
    return mixed[:length]


SOUNDS = {
    "button_click": lambda: tone(0.07, 900, 640, fall=5, bright=0.1),
    "refill_click": lambda: mix((0, tone(0.09, pitch(3))), (0.06, tone(0.16, pitch(10)))),
    "flyout_open": lambda: mix((0, noise(0.22, 0.05, 0.35)), (0.05, tone(0.16, 330, 520, volume=0.15))),
    "flyout_closed": lambda: mix((0, noise(0.2, 0.35, 0.04)), (0, tone(0.16, 480, 300, volume=0.15))),
    "flyout_collapsed": lambda: noise(0.14, 0.2, 0.05, volume=0.35),
    "chest_click": lambda: mix((0, tone(0.12, 190, 150, 7, 0.6)), (0.08, tone(0.12, 240, 200, 7, 0.6))),
    "chest_open": lambda: mix(*[(i * 0.07, tone(0.5, pitch(n), volume=0.3))
                                for i, n in enumerate([-5, -1, 2, 7, 11, 14])]),
    "transaction_closed": lambda: mix((0, tone(0.25, pitch(7), volume=0.35)), (0.1, tone(0.45, pitch(14), volume=0.35))),
    "cash_counted": lambda: mix(*[(i * 0.045, tone(0.1, pitch(19 + i % 3), bright=0.5, volume=0.2))
                                  for i in range(9)]),
    "music": music,
}

for name, make in SOUNDS.items():
    with wave.open(os.path.join(FOLDER, name + ".wav"), "wb") as file:
        file.setparams((1, 2, RATE, 0, "NONE", "not compressed"))
        file.writeframes(b"".join(struct.pack("<h", int(32767 * max(-1, min(1, sample)))) for sample in make()))
