"""Draws every generated picture into assets/: python3 tools/Pictures"""
import avatars
import cards
import marks
import tables

for part in (cards, avatars, tables, marks):
    part.draw()
